using Serilog;
using Sulvaret.Engine.Desktop.Painting;
using Sulvaret.Engine.Input;
using Sulvaret.Game;

namespace Sulvaret.Desktop;

/// <summary>Renders a view to an image file without showing a window.</summary>
internal static class ShotCommand
{
    private const string Usage =
        "shot VIEW [--time SECONDS] [--size 1280x720] [--strip COUNT [--every SECONDS]] [--quality lean|medium|full|finest] [--seed N] [--setting KEY=N] [--device pointer|keyboard|gamepad] [--bare] --out FILE.png|jpg, or shot --list";

    // Seconds for a view to settle: figures are dressed one per frame and then move into their poses.
    private const float Settling = 0.5f;

    public static int Run(IReadOnlyList<string> words, ILogger log)
    {
        var options = new Options(words, "time", "size", "strip", "every", "quality", "seed", "setting", "device", "out", "bare!", "list!", "");
        if (options.Has("list"))
        {
            foreach (var view in Catalogue.Views)
            {
                Console.WriteLine($"{view.Name,-32} {view.Shows}");
            }
            return 0;
        }
        if (options.Word is not { } name || options.Text("out") is not { } file)
        {
            throw new UsageException(Usage);
        }
        var moments = options.Whole("strip", 1, most: 64);
        var (width, height) = options.Size("size", 1280, 720);
        var quality = Stage.QualityOf(options.Text("quality") ?? "full");
        using var stage = new Stage(name, width / moments, height, quality, (ulong)options.Whole("seed", 1, least: 0), log, ReadSetting(options), ReadDevice(options));
        var start = options.Number("time", Settling, least: 0);
        var strip = new byte[width / moments * moments * height * 4];
        for (var i = 0; i < moments; i++)
        {
            stage.Advance(start + (i * options.Number("every", 0.2f, least: 0)));
            CopyInto(strip, stage.Picture(isBare: options.Has("bare")), i, moments, width / moments * 4);
        }
        try
        {
            PictureFile.Write(file, width / moments * moments, height, strip);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new UsageException($"The picture cannot be written: {failure.Message}");
        }
        return 0;
    }

    private static (string Key, int Value)? ReadSetting(Options options) =>
        options.Text("setting") is not { } text ? null
        : text.Split('=') is [var key, var value] && int.TryParse(value, out var number) ? (key, number)
        : throw new UsageException($"--setting takes a preference's key and a number (KEY=N), not \"{text}\".");

    private static InputDevice? ReadDevice(Options options) =>
        options.Text("device") is not { } name ? null
        : Enum.TryParse<InputDevice>(name, ignoreCase: true, out var device) && Enum.IsDefined(device) ? device
        : throw new UsageException($"There is no device \"{name}\". Choose one of: pointer, keyboard, gamepad.");

    private static void CopyInto(byte[] strip, byte[] picture, int place, int count, int rowBytes)
    {
        for (var row = 0; row * rowBytes < picture.Length; row++)
        {
            picture.AsSpan(row * rowBytes, rowBytes).CopyTo(strip.AsSpan(((row * count) + place) * rowBytes));
        }
    }
}
