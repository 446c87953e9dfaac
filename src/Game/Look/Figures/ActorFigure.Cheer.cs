namespace Sulvaret.Game;

/// <summary>Throws the arms up over the current motion, so that a catcher celebrates before he has stopped moving.</summary>
public sealed partial class ActorFigure
{
    // Seconds from the trigger. The delay lets the hands close round the ball first.
    private const float CheerBegins = 0.12f;
    private const float CheerIsFull = 0.42f;
    private const float CheerFades = 2.4f;
    private const float CheerIsOver = 2.8f;

    // Degrees from upright. A player on the ground gets up before cheering.
    private const float CanCheer = 25;
    private const float CannotCheer = 60;

    private float cheerTime = float.PositiveInfinity;

    public void Cheer() => cheerTime = 0;

    private void AddCheer(float seconds)
    {
        if (cheerTime > CheerIsOver)
        {
            return;
        }
        cheerTime += seconds;
        var tilt = MathF.Max(MathF.Abs(posture[Channels.Pelvis + 4]), MathF.Abs(posture[Channels.Pelvis + 5]));
        var share = Ease.Smooth(CheerBegins, CheerIsFull, cheerTime) * Ease.Smooth(CheerIsOver, CheerFades, cheerTime)
            * Ease.Smooth(CannotCheer, CanCheer, tilt);
        var clip = ActorMotions.Clip(World.Resources, "arms_up");
        Span<float> arms = stackalloc float[Channels.Count];
        clip.Read(cheerTime % clip.Length, arms);
        for (var channel = Channels.LeftArm; channel < Channels.LeftHand; channel++)
        {
            var target = Channels.IsAngle(channel) ? Ease.Near(arms[channel], posture[channel]) : arms[channel];
            posture[channel] += (target - posture[channel]) * share;
        }
        posture[Channels.LeftHand + 3] *= 1 - share;
        posture[Channels.RightHand + 3] *= 1 - share;
    }
}
