using DeliveryType = Sulvaret.Game.BowlerController.BowlingDeliveryType;

namespace Sulvaret.Game;

// Exposes the delivery's flight parameters under their established names.
public partial class Ball
{
    private DeliveryFlight flight = new() { Bounce = 7, SpeedFactorOffPitch = 1.6f };

    public BowlerType m_BowlerType
    {
        get => flight.Bowler;
        set => flight.Bowler = value;
    }

    public DeliveryType m_BowlerSubType
    {
        get => flight.Delivery;
        set => flight.Delivery = value;
    }

    public Vector3 m_Acceleration
    {
        get => flight.Acceleration;
        set => flight.Acceleration = value;
    }

    public float mf_SpeedInBowlingView
    {
        get => flight.Speed;
        set => flight.Speed = value;
    }

    public float mf_SwingPercent
    {
        get => flight.Swing;
        set => flight.Swing = value;
    }

    public float mf_SpinPercent
    {
        get => flight.Spin;
        set => flight.Spin = value;
    }

    public float mf_BounceFactor
    {
        get => flight.Bounce;
        set => flight.Bounce = value;
    }

    public float mf_HorizontalDragPostBounce
    {
        get => flight.Turn;
        set => flight.Turn = value;
    }

    public float mf_SpeedFactorPostBounce
    {
        get => flight.SpeedFactorOffPitch;
        set => flight.SpeedFactorOffPitch = value;
    }

    public Vector3 m_BallInitialposition
    {
        get => flight.Start;
        set => flight.Start = value;
    }

    public Vector3 m_PitchPointPosition
    {
        get => flight.PitchPoint;
        set => flight.PitchPoint = value;
    }

    public Vector3 m_InitialVelocity
    {
        get => flight.Velocity;
        set => flight.Velocity = value;
    }

    public Vector3 m_ReflectedVelocityPostBounce
    {
        get => flight.VelocityOffPitch;
        set => flight.VelocityOffPitch = value;
    }
}
