using System.Numerics;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Desktop.Rendering;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>Draws the interface's plates, text and icons, nearly always in a single draw call.</summary>
internal sealed class OverlayRenderer : IDisposable
{
    /// <summary>The area in pixels above which a plate is worth its own draw call with a simpler shader.</summary>
    private const float LargePlate = 40_000;

    private readonly GL gl;
    private readonly ShaderProgram shader;
    private readonly ShaderProgram plateShader;
    private readonly ShaderProgram pictureShader;
    private readonly TextureCache textures;
    private readonly FrameTimes times;
    private readonly GlyphAtlas glyphs;
    private readonly VectorAtlas vectors;
    private readonly int glyphUnit;
    private readonly int vectorUnit;
    private readonly int pictureUnit;
    private readonly OverlayQuads quads;
    private readonly Dictionary<string, Texture?> pictures = [];

    public OverlayRenderer(GL gl, ShaderLibrary shaders, TextureCache textures, FrameTimes times)
    {
        this.gl = gl;
        this.textures = textures;
        this.times = times;
        shader = shaders.Get("overlay");
        glyphUnit = shader.UnitOf("glyphs");
        vectorUnit = shader.UnitOf("pictures");
        plateShader = shaders.Get("overlay PLATE");
        pictureShader = shaders.Get("overlay PICTURE");
        pictureUnit = pictureShader.UnitOf("pictures");
        glyphs = new GlyphAtlas(gl);
        vectors = new VectorAtlas(gl);
        quads = new OverlayQuads(gl);
    }

    /// <summary>Draws into the bound framebuffer.</summary>
    public void Draw(World world, DrawList list, Vector2 window, Backdrop backdrop)
    {
        if (list.Items.IsEmpty)
        {
            return;
        }
        var blurred = HasBackdrop(list) ? backdrop.Make((int)window.X, (int)window.Y) : null;
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        foreach (var each in (ReadOnlySpan<ShaderProgram>)[shader, plateShader, pictureShader])
        {
            each.Use();
            each.Set("window", new Vector4(window, 0, 0));
        }
        var clips = list.Clips;
        foreach (ref readonly var item in list.Items)
        {
            var area = clips[item.Clip];
            var clip = new Vector4(area.X, area.Y, area.Right, area.Bottom);
            switch (item.Kind)
            {
                case DrawKind.Plate or DrawKind.Outline:
                    AddPlate(item, clip);
                    break;
                case DrawKind.Ring:
                    quads.Add(item.Area, item.Color, clip, QuadKind.Ring, item.Turn, corner: item.Sweep * MathF.PI / 360, item.Line);
                    break;
                case DrawKind.Glyph:
                    AddGlyph(item, clip);
                    break;
                case DrawKind.Vector:
                    AddVector(item, clip);
                    break;
                case DrawKind.Picture:
                    if (FindPicture(world, item.Picture!) is { } shown)
                    {
                        AddPicture(item, clip, shown);
                    }
                    break;
                case DrawKind.Backdrop:
                    Flush();
                    var (from, to) = (new Vector2(item.Area.X, window.Y - item.Area.Y) / window, new Vector2(item.Area.Right, window.Y - item.Area.Bottom) / window);
                    quads.Add(item.Area, Color.White, clip, QuadKind.Picture, from: from, to: to);
                    Flush(pictureShader, blurred);
                    AddPlate(item, clip);
                    break;
            }
        }
        Flush();
    }

    private static bool HasBackdrop(DrawList list)
    {
        foreach (ref readonly var item in list.Items)
        {
            if (item.Kind == DrawKind.Backdrop)
            {
                return true;
            }
        }
        return false;
    }

    private void AddPlate(in DrawItem item, Vector4 clip)
    {
        var corner = MathF.Min(item.Corner, MathF.Min(item.Area.Width, item.Area.Height) / 2);
        var isLarge = item.Area.Width * item.Area.Height > LargePlate;
        if (isLarge)
        {
            Flush();
        }
        quads.Add(item.Area, item.Color, clip, QuadKind.Plate, item.Turn, corner, item.Kind == DrawKind.Outline ? item.Line : 0);
        if (isLarge)
        {
            Flush(plateShader);
        }
    }

    private void AddGlyph(in DrawItem item, Vector4 clip)
    {
        AtlasEntry entry;
        while (!glyphs.TryGet((item.Typeface!, item.GlyphSize, item.Character), out entry))
        {
            Flush();
            glyphs.Clear();
        }
        var pen = new Vector2(MathF.Round(item.Area.X), MathF.Round(item.Area.Y)) + entry.Offset;
        quads.Add(new Area(pen.X, pen.Y, entry.Size.X, entry.Size.Y), item.Color, clip, QuadKind.Glyph, from: entry.From, to: entry.To);
    }

    private void AddVector(in DrawItem item, Vector4 clip)
    {
        var (width, height) = ((int)MathF.Round(item.Area.Width), (int)MathF.Round(item.Area.Height));
        if (width <= 0 || height <= 0)
        {
            return;
        }
        AtlasEntry entry;
        // Leave opacity out of the atlas key, so that a fading badge is only painted once.
        Rgba tint = item.Color with { A = 1 };
        while (!vectors.TryGet(new(item.Vector!, width, height, tint), out entry))
        {
            Flush();
            vectors.Clear();
        }
        var (from, to) = (entry.From, entry.To);
        if (item.IsMirrored)
        {
            (from.X, to.X) = (to.X, from.X);
        }
        var place = new Area(MathF.Round(item.Area.X), MathF.Round(item.Area.Y), width, height);
        quads.Add(place, new Color(1, 1, 1, item.Color.A), clip, QuadKind.Icon, item.Turn, from: from, to: to);
    }

    private void AddPicture(in DrawItem item, Vector4 clip, Texture texture)
    {
        Flush();
        // Render targets are stored bottom row first.
        var (from, to) = texture is TargetTexture ? (Vector2.UnitY, Vector2.UnitX) : (Vector2.Zero, Vector2.One);
        quads.Add(item.Area, item.Color, clip, QuadKind.Picture, item.Turn, item.Corner, from: from, to: to);
        Flush(pictureShader, texture);
    }

    private Texture? FindPicture(World world, string name)
    {
        if (world.Graphics.Pictures.TryGetValue(name, out var live))
        {
            return live;
        }
        if (!pictures.TryGetValue(name, out var loaded))
        {
            loaded = world.Resources.ReadBytes(name) is { } file ? PictureFile.Read(name, file) : null;
            if (loaded is null)
            {
                world.Log.Warning("Picture {Picture} is missing or damaged", name);
            }
            pictures[name] = loaded;
        }
        return loaded;
    }

    /// <param name="special">The shader for a single special quad; null for a batch of plates, glyphs and icons.</param>
    private void Flush(ShaderProgram? special = null, Texture? picture = null)
    {
        if (quads.Count == 0)
        {
            return;
        }
        (special ?? shader).Use();
        if (special is null)
        {
            glyphs.Bind(glyphUnit);
            vectors.Bind(vectorUnit);
        }
        else if (picture is not null)
        {
            textures.Bind(pictureUnit, picture, isArray: false);
        }
        times.DrawCalls++;
        times.Triangles += quads.Count * 2;
        quads.Draw();
    }

    public void Dispose()
    {
        glyphs.Dispose();
        vectors.Dispose();
        quads.Dispose();
    }
}
