using Sulvaret.Engine.Timing;

namespace Sulvaret.Game;

// A player review's playback.
public partial class Ball
{
    public void ResetDRSVariables() => throw new NotImplementedException();

    public IEnumerator<Wait> StartBallCycleForDRS(ReviewType reviewType, float delay) => throw new NotImplementedException();
}
