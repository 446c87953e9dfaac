using Sulvaret.Engine.Scene;

namespace Sulvaret.Game;

/// <summary>The score strip above the play. It reads the match and never changes it.</summary>
public sealed partial class UIScoreBar : Component
{
    public void UpdateScorebar() => throw new NotImplementedException();

    public void setSpeedText() => throw new NotImplementedException();

    public void ResetSpeedText() => throw new NotImplementedException();

    public void UpdateTeamFlag() => throw new NotImplementedException();
}
