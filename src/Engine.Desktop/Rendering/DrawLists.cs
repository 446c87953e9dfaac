using System.Numerics;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Desktop.Rendering;

/// <summary>What of a scene one camera sees, and what casts shadows into its picture.</summary>
internal sealed class DrawLists(GL gl, MeshCache meshes, GraphicsQuality quality, Texture figureShadow) : IDisposable
{
    private readonly FigureBatch figures = new(gl, meshes);
    private readonly GroundShadows groundShadows = new(gl, figureShadow);
    private readonly Lines lines = new(gl);

    public List<DrawCall> Opaque { get; } = [];

    /// <summary>Everything that lets light through.</summary>
    public List<DrawCall> Blended { get; } = [];

    public List<DrawCall> Casters { get; } = [];

    /// <summary>Refills the lists; what the camera sees stands in the order to draw it.</summary>
    public void Collect(GraphicsScene scene, Camera camera, Frustum frustum, Vector3 shadowCentre, bool hasSunShadows)
    {
        Opaque.Clear();
        Blended.Clear();
        Casters.Clear();
        figures.Begin();
        groundShadows.Begin();
        lines.Begin();
        var eye = camera.Transform.Position;
        foreach (var thing in scene.Drawables)
        {
            if ((camera.Layers & (1u << thing.Object.Layer)) == 0)
            {
                continue;
            }
            switch (thing)
            {
                case MeshRenderer { Mesh: { } mesh, Material: { } material }:
                    var place = PlaceOf(scene, thing);
                    var (centre, radius) = mesh.Bounds;
                    if (frustum.Sees(Vector3.Transform(centre, place), radius * MathF.Max(thing.Transform.Scale.X, thing.Transform.Scale.Y)))
                    {
                        ListFor(material).Add(new DrawCall(meshes.Get(mesh), material, place, false, Opaque.Count + Blended.Count));
                    }
                    AddGroundShadow(scene, thing, place.Translation, eye, true);
                    break;
                case SkinnedRenderer { Mesh: { } body, Material: not null, Pose: not null } figure:
                    var (position, rotation) = scene.PlaceOf(figure);
                    // Shadows reach into the picture from figures beside it.
                    AddGroundShadow(scene, figure, position, eye, hasSunShadows && IsWithinMap(position, shadowCentre));
                    if (frustum.Sees(position + Vector3.UnitY, 1.6f))
                    {
                        var isNear = Vector3.Distance(position, eye) < figure.DistantFrom * quality.DetailDistance * 60 / camera.FieldOfView;
                        figures.Add(figure, isNear ? body : figure.DistantMesh ?? body, position, rotation);
                    }
                    break;
                case LineRenderer line:
                    lines.Add(line, eye);
                    break;
            }
        }
        figures.Flush(Opaque);
        SplitBlendedFigures();
        if (hasSunShadows)
        {
            CollectCasters(scene, shadowCentre);
        }
        figures.Upload();
        groundShadows.AddTo(Blended);
        lines.AddTo(Blended);
        Opaque.Sort(DrawCall.InOrder);
        Blended.Sort(DrawCall.InOrder);
    }

    private void SplitBlendedFigures()
    {
        for (var i = Opaque.Count - 1; i >= 0; i--)
        {
            if (Opaque[i].Material.Blend != BlendMode.Opaque)
            {
                Blended.Add(Opaque[i]);
                Opaque.RemoveAt(i);
            }
        }
    }

    private void CollectCasters(GraphicsScene scene, Vector3 shadowCentre)
    {
        foreach (var thing in scene.Drawables)
        {
            if (!thing.CastsShadow || !IsWithinMap(thing.Transform.Position, shadowCentre))
            {
                continue;
            }
            if (thing is MeshRenderer { Mesh: { } mesh, Material: { } material })
            {
                Casters.Add(new DrawCall(meshes.Get(mesh), material, PlaceOf(scene, thing), false, Casters.Count));
            }
            else if (thing is SkinnedRenderer { Mesh: { } body, Material: not null, Pose: not null } figure)
            {
                var (position, rotation) = scene.PlaceOf(figure);
                figures.Add(figure, figure.DistantMesh ?? body, position, rotation);
            }
        }
        figures.Flush(Casters);
    }

    private void AddGroundShadow(GraphicsScene scene, Drawable thing, Vector3 place, Vector3 eye, bool hasMappedShadow)
    {
        if (thing.ContactShadow > 0 && Vector3.Distance(place, eye) < scene.ShadowDistance)
        {
            groundShadows.Add(thing, place, scene, hasMappedShadow);
        }
    }

    private static bool IsWithinMap(Vector3 place, Vector3 centre) =>
        MathF.Abs(place.X - centre.X) < (ShadowMap.Area / 2) - 2 && MathF.Abs(place.Z - centre.Z) < (ShadowMap.Area / 2) - 2;

    private List<DrawCall> ListFor(Material material) => material.Blend == BlendMode.Opaque ? Opaque : Blended;

    private static Matrix4x4 PlaceOf(GraphicsScene scene, Drawable thing)
    {
        var (position, rotation) = scene.PlaceOf(thing);
        return Matrix4x4.CreateScale(thing.Transform.Scale) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(position);
    }

    public void Dispose()
    {
        figures.Dispose();
        groundShadows.Dispose();
        lines.Dispose();
    }
}
