using Sulvaret.Engine.Interface;
using Sulvaret.Engine.Resources;

namespace Sulvaret.Game;

/// <summary>The typeface for shirts, boards and grass.</summary>
internal static class Lettering
{
    public static Typeface Of(IResourceStore resources) => resources.Shared(
        "lettering", () => new Typeface("BarlowCondensed-Bold", resources.ReadBytes("Fonts/BarlowCondensed-Bold")!));
}
