using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>Both sides' cards between the innings and at the end, with the target or the result.</summary>
public sealed partial class UIInningsSummary : Component
{
    public void Show() => throw new NotImplementedException();
}
