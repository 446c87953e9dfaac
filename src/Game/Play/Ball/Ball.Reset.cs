namespace Sulvaret.Game;

// Resets the ball for the next delivery.
public partial class Ball
{
    /// <summary>Called before every delivery.</summary>
    public void Reset()
    {
        deliveryNumber++;
        if (IsNets)
        {
            ResetForNets();
            return;
        }
        m_Collider.Radius = ColliderRadius;
        mf_VerticalVel = 2;
        ShowTrailRenderer(true);
        boundaryHoardingCollider?.SetActive(false);
        SetTiming(-1, 1, 0);

        mb_IsBallReleased = false;
        Initialize();
        Activate(false);
        SetTimingMeterActive(false);
        SpinAnew();
        StopAllTimers();
        StopSequences();
    }

    public void ResetForNets()
    {
        isSettledInNets = false;
        ShowTrailRenderer(false);
        SetTiming(-1, 1, 0);
        mb_IsBallReleased = false;
        Initialize();
        Activate(false);
        SetTimingMeterActive(false);
        SpinAnew();
    }

    private void SpinAnew()
    {
        m_RandomRotationInFV = Vector3.Normalize(World.Random.InsideUnitSphere());
        mf_AngularVelocityinFV = 20;
    }

    /// <summary>Stops the rigid body where it is.</summary>
    public void DisableRigidBodyComponent(bool disableRenderer)
    {
        m_RigidBody.UsesGravity = false;
        Transform.Rotation = Quaternion.Identity;
        m_RigidBody.Velocity = Vector3.Zero;
        m_RigidBody.AngularVelocity = Vector3.Zero;
        if (disableRenderer)
        {
            IsVisible = false;
        }
    }

    public void StopAllTimers() => World.Sequences.Stop(Tag);

    public void OnStadiumLoaded() => SetGroundSolid(false);

    /// <summary>The ground is only a trigger until the ball pitches; after that it is solid.</summary>
    private void SetGroundSolid(bool isSolid)
    {
        if (Match.m_GroundObject?.GetComponent<Engine.Physics.BoxCollider>() is { } ground)
        {
            ground.IsTrigger = !isSolid;
        }
    }
}
