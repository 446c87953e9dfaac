using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>The meshes and the picture of one man, hung on one pose. Renderers stand in the world, not on his object.</summary>
internal sealed class FigureModel
{
    private readonly SceneObject holder;
    private readonly IResourceStore resources;
    private readonly Texture picture;
    private readonly Material material;
    private readonly BonePose pose = new((int)FaceBone.Count);
    private readonly List<SkinnedRenderer> worn = [];
    private readonly SkinnedRenderer bat;
    private Outfit? outfit;
    private bool hasHead = true;

    public FigureModel(SceneObject parent)
    {
        resources = parent.World.Resources;
        holder = new SceneObject("figure", parent) { Layer = ViewLayer.Of(parent) };
        picture = new Texture(parent.Name, KitAtlas.Width, KitAtlas.Height, layers: 1);
        material = new Material("figure") { MainTexture = picture };
        bat = Add("Bat");
        bat.Enabled = false;
    }

    /// <summary>Fades the whole man; 1 is solid.</summary>
    public float Opacity
    {
        set
        {
            material.Color = material.Color with { A = value };
            material.Blend = value < 1 ? BlendMode.Alpha : BlendMode.Opaque;
        }
    }

    public Vector4 Rub
    {
        set => material.Set("rub", value);
    }

    public Vector4 Window
    {
        set => material.Set("window", value);
    }

    /// <summary>Without it a camera can be at his eyes.</summary>
    public bool HasHead
    {
        set
        {
            hasHead = value;
            ShowHead();
        }
    }

    public Outfit? Worn { get; private set; }

    /// <summary>He changes within the next frames, and is not seen before he has put on his first kit.</summary>
    public void Wear(Outfit next) => outfit = next;

    /// <summary>He wears what he was told to.</summary>
    public bool IsDressed => outfit is null || outfit == Worn;

    /// <returns>Whether he has changed, while nobody sees him.</returns>
    public bool ChangeUnseen()
    {
        if (IsDressed || !FittingRoom.EnterUnseen())
        {
            return false;
        }
        PutOn(outfit!);
        return true;
    }

    /// <summary>How tall he is against the skeleton.</summary>
    public float Size => Worn?.Physique.Size ?? 1;

    /// <summary>His eyes and his mood.</summary>
    public Expression Face { get; } = new();

    /// <summary>Takes over a pose given in the world.</summary>
    /// <param name="hasBat">Whether he carries one.</param>
    /// <param name="gaze">What his eyes are on.</param>
    public void Show(BodyPose body, bool hasBat, Vector3 gaze)
    {
        if (!IsDressed && FittingRoom.Enter())
        {
            PutOn(outfit!);
        }
        bat.Enabled = hasBat && Worn is not null;
        var origin = body.Positions[0] with { Y = 0 };
        holder.Transform.Place(origin, Quaternion.Identity);
        holder.Transform.LocalScale = new Vector3(Size);
        for (var bone = 0; bone < Skeleton.Bones; bone++)
        {
            var turn = body.Rotations[bone];
            pose.Bones[bone] = DualQuaternion.From(turn, ((body.Positions[bone] - origin) / Size) - Vector3.Transform(Skeleton.Joints[bone], turn));
        }
        var (head, facing) = (body.Positions[(int)Bone.Head], body.Rotations[(int)Bone.Head]);
        Face.Write(Frame.Unrotate(gaze - head, facing), (head - origin) / Size, facing, pose.Bones);
    }

    private void PutOn(Outfit next)
    {
        Worn = next;
        foreach (var renderer in worn)
        {
            holder.RemoveComponent(renderer);
        }
        worn.Clear();
        foreach (var name in MeshesOf(next))
        {
            worn.Add(Add(name, next.Physique.Build));
        }
        ShowHead();
        PaintedKits.Of(next.Kit).CopyTo(picture.Pixels, 0);
        KitPrint.PrintName(next.Kit, next.Name, next.Number, picture.Pixels);
        KitPainter.PaintBat(next.Kit.Bat, Math.Abs((next.Number * 7) + next.Name.Length + next.Face.Shape), picture.Pixels);
        KitPainter.PaintFace(next.Face, picture.Pixels);
        picture.Changed();
        holder.World.Graphics.Lasting.Add(picture);
    }

    /// <summary>Nobody will see him again.</summary>
    public void Discard() => holder.World.Graphics.Lasting.Remove(picture);

    /// <summary>His body comes first; all else is head and what he has on it.</summary>
    private void ShowHead()
    {
        foreach (var renderer in worn.Skip(1))
        {
            renderer.Enabled = hasHead;
        }
    }

    private static IEnumerable<string> MeshesOf(Outfit outfit)
    {
        var face = outfit.Face;
        yield return outfit.Gear == Gear.Umpire ? "Fielder" : outfit.Gear.ToString();
        yield return "Head" + face.Shape;
        var headgear = outfit.Gear switch
        {
            Gear.Batsman => "Helmet",
            Gear.Umpire => "Hat",
            _ => outfit.WearsCap ? "Cap" : null,
        };
        if (headgear is not null)
        {
            yield return headgear;
        }
        // Below a cap or hat only long hair comes out; what is clipped is painted on the skin.
        if (headgear is null && face.Hair != HairStyle.Shaved)
        {
            yield return "Hair" + face.Hair;
        }
        else if (headgear is "Cap" or "Hat" && face.Hair == HairStyle.Long)
        {
            yield return "HairNape";
        }
        if (face.Beard == BeardStyle.Full)
        {
            yield return "Beard";
        }
    }

    private SkinnedRenderer Add(string name, Build build = Build.Usual)
    {
        var isBody = name is "Fielder" or "Batsman" or "Keeper";
        var (near, far) = resources.Shared("Figures/" + name, () => new Meshes(BodyFile.Read(
            name, resources.ReadBytes("Figures/" + name) ?? throw new FileNotFoundException($"content/Figures/{name}.body is missing.")))).Both;
        if (isBody)
        {
            (near, far) = resources.Shared($"Figures/{name} {build}", () => new Meshes((Physique.Shape(near, build), Physique.Shape(far, build)))).Both;
        }
        return holder.AddComponent(new SkinnedRenderer
        {
            Mesh = near, DistantMesh = far, Material = material, Pose = pose, MovesInSteps = false,
            ContactShadow = isBody ? 0.62f : 0,
        });
    }

    private sealed record Meshes((SkinnedMesh Near, SkinnedMesh Far) Both);
}
