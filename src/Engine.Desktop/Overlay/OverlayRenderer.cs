using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Desktop.Rendering;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Scene;

namespace Sulvaret.Engine.Desktop.Overlay;

/// <summary>Draws the interface's list of plates, letters and icons, nearly always in a single draw.</summary>
internal sealed class OverlayRenderer : IDisposable
{
    /// <summary>Pixels from which a plate is worth a draw of its own with a simpler shader.</summary>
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
    private readonly uint array;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private readonly List<OverlayVertex> vertices = [];
    private readonly Dictionary<string, Texture?> pictures = [];
    private int indexedQuads;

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
        array = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        Describe();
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
                    AddQuad(item.Area, item.Turn, new Vector4(item.Sweep * MathF.PI / 360, item.Line, 4, 0), Vector2.Zero, Vector2.Zero, item.Color, clip);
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
                        AddPicture(item, clip, shown, item.Color);
                    }
                    break;
                case DrawKind.Backdrop:
                    Flush();
                    var (from, to) = (new Vector2(item.Area.X, window.Y - item.Area.Y) / window, new Vector2(item.Area.Right, window.Y - item.Area.Bottom) / window);
                    AddQuad(item.Area, 0, new Vector4(0, 0, 2, 0), from, to, Color.White, clip);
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
        AddQuad(item.Area, item.Turn, new Vector4(corner, item.Kind == DrawKind.Outline ? item.Line : 0, 0, 0), Vector2.Zero, Vector2.Zero, item.Color, clip);
        if (isLarge)
        {
            Flush(plateShader);
        }
    }

    private void AddGlyph(in DrawItem item, Vector4 clip)
    {
        AtlasEntry entry;
        while (!glyphs.TryGet(item.Typeface!, item.GlyphSize, item.Character, out entry))
        {
            Flush();
            glyphs.Clear();
        }
        var pen = new Vector2(MathF.Round(item.Area.X), MathF.Round(item.Area.Y)) + entry.Offset;
        AddQuad(new Area(pen.X, pen.Y, entry.Size.X, entry.Size.Y), 0, new Vector4(0, 0, 1, 0), entry.From, entry.To, item.Color, clip);
    }

    private void AddVector(in DrawItem item, Vector4 clip)
    {
        var (width, height) = ((int)MathF.Round(item.Area.Width), (int)MathF.Round(item.Area.Height));
        if (width <= 0 || height <= 0)
        {
            return;
        }
        AtlasEntry entry;
        // The fade of the whole image is not part of its picture: a fading badge is drawn once.
        Rgba tint = item.Color with { A = 1 };
        while (!vectors.TryGet(item.Vector!, width, height, tint, out entry))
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
        AddQuad(place, item.Turn, new Vector4(0, 0, 3, 0), from, to, new Color(1, 1, 1, item.Color.A), clip);
    }

    private void AddPicture(in DrawItem item, Vector4 clip, Texture texture, Color tint)
    {
        Flush();
        // A camera's picture has its first row at the bottom.
        var (from, to) = texture is TargetTexture ? (Vector2.UnitY, Vector2.UnitX) : (Vector2.Zero, Vector2.One);
        AddQuad(item.Area, item.Turn, new Vector4(item.Corner, 0, 2, 0), from, to, tint, clip);
        Flush(pictureShader, texture);
    }

    private void AddQuad(Area area, float turn, Vector4 shape, Vector2 from, Vector2 to, Color color, Vector4 clip)
    {
        var (half, centre) = (new Vector2(area.Width, area.Height) / 2, area.Centre);
        var (sin, cos) = turn == 0 ? (0, 1) : MathF.SinCos(turn * MathF.PI / 180);
        // Plates and rings get half a pixel more all round for their smooth rim.
        var rim = shape.Z is 0 or 2 or 4 ? 0.5f : 0;
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
        {
            var corner = new Vector2(x * (half.X + rim), y * (half.Y + rim));
            var turned = new Vector2((corner.X * cos) - (corner.Y * sin), (corner.X * sin) + (corner.Y * cos));
            var uv = new Vector2(x < 0 ? from.X : to.X, y < 0 ? from.Y : to.Y);
            vertices.Add(new OverlayVertex(centre + turned, corner, half, shape, uv, color, clip));
        }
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

    /// <param name="special">For the one piece that waits; none where any number of plates, letters and icons do.</param>
    private unsafe void Flush(ShaderProgram? special = null, Texture? picture = null)
    {
        if (vertices.Count == 0)
        {
            return;
        }
        var quads = vertices.Count / 4;
        gl.BindVertexArray(array);
        EnsureIndices(quads);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData<OverlayVertex>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(vertices), BufferUsageARB.StreamDraw);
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
        gl.DrawElements(PrimitiveType.Triangles, (uint)quads * 6, DrawElementsType.UnsignedInt, null);
        times.DrawCalls++;
        times.Triangles += quads * 2;
        vertices.Clear();
    }

    private void EnsureIndices(int quads)
    {
        if (quads <= indexedQuads)
        {
            return;
        }
        indexedQuads = quads * 2;
        var indices = new int[indexedQuads * 6];
        for (var quad = 0; quad < indexedQuads; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            for (var i = 0; i < corners.Length; i++)
            {
                indices[(quad * 6) + i] = (quad * 4) + corners[i];
            }
        }
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    private unsafe void Describe()
    {
        var stride = (uint)sizeof(OverlayVertex);
        var offset = 0;
        foreach (var (location, floats) in new[] { (0u, 2), (1u, 2), (2u, 2), (3u, 4), (4u, 2) })
        {
            gl.EnableVertexAttribArray(location);
            gl.VertexAttribPointer(location, floats, VertexAttribPointerType.Float, false, stride, (void*)offset);
            offset += floats * sizeof(float);
        }
        gl.EnableVertexAttribArray(5);
        gl.VertexAttribPointer(5, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)offset);
        gl.EnableVertexAttribArray(6);
        gl.VertexAttribPointer(6, 4, VertexAttribPointerType.Float, false, stride, (void*)(offset + 4));
    }

    public void Dispose()
    {
        glyphs.Dispose();
        vectors.Dispose();
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
    }
}
