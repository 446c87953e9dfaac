using System.Numerics;
using SkiaSharp;
using Sulvaret.Engine.Graphics;
using Sulvaret.Engine.Graphics.Painting;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Engine.Desktop.Painting;

internal sealed class SkiaCanvas(SKCanvas canvas) : ICanvas
{
    public void Clear(Rgba color) => canvas.Clear(ToSkia(color));

    public void Rectangle(Area area, Paint paint, float radius = 0)
    {
        using var brush = Brush(paint);
        canvas.DrawRoundRect(area.X, area.Y, area.Width, area.Height, radius, radius, brush);
    }

    public void Ellipse(Vector2 centre, Vector2 radii, Paint paint)
    {
        using var brush = Brush(paint);
        canvas.DrawOval(centre.X, centre.Y, radii.X, radii.Y, brush);
    }

    public void Line(Vector2 from, Vector2 to, Paint paint)
    {
        using var brush = Brush(paint);
        canvas.DrawLine(from.X, from.Y, to.X, to.Y, brush);
    }

    public void Path(string outline, Paint paint)
    {
        using var brush = Brush(paint);
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.DrawPath(path, brush);
    }

    public void Text(
        string text, Typeface typeface, float size, Vector2 at, Paint paint, float anchor = 0.5f, float stretch = 1, float slant = 0)
    {
        using var brush = Brush(paint);
        using var font = new SKFont(SkiaTypefaces.Get(typeface), size, stretch, slant)
        {
            // Without these, scaled-up text would keep the whole-pixel spacing of its unscaled size.
            Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None,
        };
        canvas.DrawText(text, at.X - (font.MeasureText(text) * anchor), at.Y, SKTextAlign.Left, font, brush);
    }

    public void Push(Vector2 origin, float turn = 0, Vector2? scale = null)
    {
        canvas.Save();
        canvas.Translate(origin.X, origin.Y);
        canvas.RotateDegrees(turn);
        canvas.Scale(scale?.X ?? 1, scale?.Y ?? 1);
    }

    public void PushClip(string outline)
    {
        canvas.Save();
        using var path = SKPath.ParseSvgPathData(outline);
        canvas.ClipPath(path, antialias: true);
    }

    public void PushSheet() => canvas.SaveLayer();

    public void Pop() => canvas.Restore();

    private static SKColor ToSkia(Rgba color) => new(color.R, color.G, color.B, color.A);

    private static SKPaint Brush(Paint paint)
    {
        var brush = new SKPaint
        {
            Color = ToSkia(paint.Color),
            IsAntialias = true,
            BlendMode = paint.IsEraser ? SKBlendMode.DstOut : SKBlendMode.SrcOver,
            IsStroke = paint.LineWidth > 0,
            StrokeWidth = paint.LineWidth,
            StrokeCap = paint.HasRoundEnds ? SKStrokeCap.Round : SKStrokeCap.Butt,
            StrokeJoin = paint.HasRoundEnds ? SKStrokeJoin.Round : SKStrokeJoin.Miter,
        };
        if (paint.SecondColor is { } second)
        {
            using var gradient = SKShader.CreateLinearGradient(
                new SKPoint(paint.GradientStart.X, paint.GradientStart.Y), new SKPoint(paint.GradientEnd.X, paint.GradientEnd.Y),
                [ToSkia(paint.Color), ToSkia(second)], SKShaderTileMode.Clamp);
            brush.Shader = gradient;
        }
        if (paint.Blur > 0)
        {
            using var blur = SKImageFilter.CreateBlur(paint.Blur, paint.Blur);
            brush.ImageFilter = blur;
        }
        return brush;
    }
}
