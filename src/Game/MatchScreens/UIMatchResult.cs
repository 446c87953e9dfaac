using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>The last screen of a match: won, lost or drawn, and by how much.</summary>
public sealed partial class UIMatchResult : Component
{
    public void SetVisibility(bool isVisible) => throw new NotImplementedException();
}
