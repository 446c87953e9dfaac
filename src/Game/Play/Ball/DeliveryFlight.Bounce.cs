using DeliveryType = Sulvaret.Game.BowlerController.BowlingDeliveryType;

namespace Sulvaret.Game;

// The bounce.
internal partial struct DeliveryFlight
{
    /// <summary>Kilometres per hour.</summary>
    private const float FastestBounceSpeed = 100;

    /// <summary>Calculates the ball's velocity off the pitch from the way it lands.</summary>
    public readonly Vector3 FindVelocityOffPitch()
    {
        var velocity = Velocity;
        var swings = Delivery is DeliveryType.kOutSwinger or DeliveryType.kInSwinger or DeliveryType.kReverseSwing
            or DeliveryType.kDrifter or DeliveryType.kDrifterLeg or DeliveryType.kArm;
        if (swings || SpeedFactorOffPitch > 1)
        {
            var acceleration = Acceleration with { X = SwingOffThePitch() };
            var speed = Math.Clamp(SpeedFactorOffPitch * Speed, 0, FastestBounceSpeed);
            velocity = VelocityToReach(Start, PitchPoint, speed, acceleration);
        }
        if (Turn != 0 && Speed > 0)
        {
            velocity.X += Turn * Spin * (70 / Speed);
        }
        var kick = Speed > 0
            ? Bounce * (Bowler == Ball.BowlerType.Fast ? 130 : 200) / Speed
            : 0;
        velocity.Y = Math.Clamp(kick - velocity.Y, 0, HighestBounceSpeed());
        if (Delivery == DeliveryType.kReverseSwing)
        {
            velocity.X *= 0.55f;
        }
        return velocity;
    }

    private readonly float SwingOffThePitch() => Delivery switch
    {
        DeliveryType.kOutSwinger or DeliveryType.kInSwinger => Swing * -Acceleration.X,
        DeliveryType.kReverseSwing => 0,
        DeliveryType.kDrifter or DeliveryType.kDrifterLeg => Acceleration.X * Swing,
        DeliveryType.kArm => (Swing + 0.5f) * -Acceleration.X,
        _ => Acceleration.X,
    };

    private readonly float HighestBounceSpeed() => (Bowler, Delivery) switch
    {
        (Ball.BowlerType.Spin, DeliveryType.kLegSpin or DeliveryType.kGoogly) => 8.2f,
        (Ball.BowlerType.Spin, DeliveryType.kTopSpinLeg) => 7,
        (Ball.BowlerType.Spin, DeliveryType.kFlipper) => 5,
        (Ball.BowlerType.Spin, DeliveryType.kTopSpinOff) => 6.9f,
        (Ball.BowlerType.Spin, _) => 6.5f,
        (Ball.BowlerType.Fast, DeliveryType.kSlow) => 14,
        (Ball.BowlerType.Fast, _) => 10,
        _ => 0,
    };
}
