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
    private readonly Tailor tailor = Tailor.Current;
    private Outfit? outfit;
    private Task painting = Task.CompletedTask;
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
    public void Wear(Outfit next)
    {
        if (outfit != next)
        {
            outfit = next;
            painting = tailor.Dress(next, picture.Pixels);
        }
    }

    /// <summary>He wears what he was told to.</summary>
    public bool IsDressed => outfit is null || outfit == Worn;

    private bool CanChange => !IsDressed && (painting.IsCompleted || !holder.World.IsLive);

    /// <returns>Whether he has changed, while nobody sees him.</returns>
    public bool ChangeUnseen()
    {
        if (!CanChange || !FittingRoom.EnterUnseen())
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
        if (CanChange && FittingRoom.Enter())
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
        painting.GetAwaiter().GetResult();
        Worn = next;
        foreach (var renderer in worn)
        {
            holder.RemoveComponent(renderer);
        }
        worn.Clear();
        foreach (var name in FigureMeshes.NamesOf(next))
        {
            worn.Add(Add(name, next.Physique.Build));
        }
        ShowHead();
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

    private SkinnedRenderer Add(string name, Build build = Build.Usual)
    {
        var (near, far) = FigureMeshes.Of(resources, name, build);
        return holder.AddComponent(new SkinnedRenderer
        {
            Mesh = near, DistantMesh = far, Material = material, Pose = pose, MovesInSteps = false,
            ContactShadow = FigureMeshes.IsBody(name) ? 0.62f : 0,
        });
    }
}
