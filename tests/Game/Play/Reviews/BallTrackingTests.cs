using System.Numerics;
using static Sulvaret.Game.TrackingCall;

namespace Sulvaret.Game.Tests.Reviews;

public sealed class BallTrackingTests
{
    /// <summary>Metres from middle stump; a right-hander's off side is negative.</summary>
    [Theory]
    [InlineData(0f, 0f, 0f, 0.4f, InLine, InLine, Hitting, true, true)]
    [InlineData(-0.4f, -0.1f, 0f, 0.4f, OutsideOff, InLine, Hitting, true, true)]
    [InlineData(0.2f, 0.1f, 0f, 0.4f, OutsideLeg, InLine, Hitting, false, false)]
    [InlineData(null, 0.1f, 0f, 0.4f, None, InLine, Hitting, true, true)]
    [InlineData(0f, -0.2f, 0f, 0.4f, InLine, OutsideOff, Hitting, false, false)]
    [InlineData(0f, 0.2f, 0.15f, 0.4f, InLine, OutsideLeg, Hitting, false, false)]
    [InlineData(0f, 0.1f, 0.13f, 0.4f, InLine, InLine, UmpiresCall, true, false)]
    [InlineData(0f, 0f, 0f, 0.75f, InLine, InLine, UmpiresCall, true, false)]
    [InlineData(0f, 0.1f, 0.18f, 0.4f, InLine, InLine, NotHitting, false, false)]
    [InlineData(0f, 0f, 0f, 0.8f, InLine, InLine, NotHitting, false, false)]
    public void Pitching_impact_and_wickets_decide_lbw(
        float? pitched, float met, float passed, float height, TrackingCall pitching, TrackingCall impact, TrackingCall wickets, bool staysOut, bool becomesOut)
    {
        foreach (var isLeftHanded in (bool[])[false, true])
        {
            var side = isLeftHanded ? -1 : 1;
            var tracking = BallTracking.Judge(pitched * side, met * side, new Vector3(passed * side, height, 10), isLeftHanded);
            Assert.Equal((pitching, impact, wickets), (tracking.Pitching, tracking.Impact, tracking.Wickets));
            var evidence = new ReviewEvidence { IsLegBefore = true, Pitching = pitching, Impact = impact, Wickets = wickets };
            Assert.Equal((staysOut, becomesOut), (evidence.IsOut(wasGivenOut: true), evidence.IsOut(wasGivenOut: false)));
            Assert.Equal(staysOut, tracking.Margin >= 0);
        }
    }

    [Fact]
    public void An_edge_rules_out_lbw_and_confirms_a_catch()
    {
        var onPad = new ReviewEvidence { IsLegBefore = true, HasEdge = true, Impact = InLine, Wickets = Hitting };
        Assert.False(onPad.IsOut(wasGivenOut: true));
        Assert.True(new ReviewEvidence { HasEdge = true }.IsOut(wasGivenOut: false));
        Assert.False(new ReviewEvidence().IsOut(wasGivenOut: true));
    }
}
