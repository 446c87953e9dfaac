namespace Sulvaret.Game;

/// <summary>
/// The field: where the nine outfielders stand, from the packaged presets, from the player's own hand or from the
/// computer captain, within the laws on placing them.
/// </summary>
public sealed partial class PresetFieldingArrangement : Component, ITickable
{
    public const int kNumberOfFilder = 9;

    /// <summary>Metres from the middle: beyond it a man counts as outside the circle.</summary>
    public const float k30YardCircleDistance = 38;

    public FielderController[] m_Fielders = [];

    /// <summary>A <see cref="PresetFieldingMode"/>.</summary>
    public int m_iFieldingMode;

    /// <summary>Column of the preset within its mode, from 0.</summary>
    public int m_iFieldingType;

    /// <summary>A <see cref="FieldingMode"/>.</summary>
    public int iCurrentFieldingCategary;

    /// <summary>The place that each fielder holds.</summary>
    public FielderController.FielderType[] fielderType = [];

    /// <summary>Where each fielder was last placed.</summary>
    public Vector3[] playerPositions = new Vector3[kNumberOfFilder];

    /// <summary>How far from the middle each fielder stands.</summary>
    public float[] playerDistance = new float[kNumberOfFilder];

    /// <summary>Edges in the current over; two of them bring the slips back.</summary>
    public int iContinueEdesInOver;

    /// <summary>Where the last scoring shot went, on the ground.</summary>
    public Vector3 vBallPosition;

    public enum PresetFieldingMode
    {
        kFieldingAttacking,
        kFieldingDefend,
        kFieldingNormal,
    }

    /// <summary>Who set the field.</summary>
    public enum FieldingMode
    {
        kPresetFielding,
        kManualFielding,
    }

    public bool isEnabled => Object.IsActiveInHierarchy;

    public void Tick()
    {
    }

    public void OnStadiumLoaded() => throw new NotImplementedException();

    /// <summary>Brings back the field of the innings in progress.</summary>
    public void LoadGameMode() => throw new NotImplementedException();

    public void ResetVariables(bool isChangeInning) => throw new NotImplementedException();

    /// <summary>Puts the fielders in their places before a delivery.</summary>
    public void SetFieldingBasedOnBatsmanHand() => throw new NotImplementedException();

    /// <summary>Applies a preset.</summary>
    /// <param name="isAIPlay">Onto the ground; otherwise into the open field-setting view.</param>
    /// <param name="bSetAccourdingToHand">Mirrored for a left-handed striker.</param>
    public void SetFieldingArrangementOnGroundAndUi(int fieldingType, int fieldingMode, bool isAIPlay, bool bSetAccourdingToHand) =>
        throw new NotImplementedException();

    /// <summary>The computer captain looks at the field for the bowler who comes on.</summary>
    public void SetFieldingByAI() => throw new NotImplementedException();

    /// <summary>The computer captain answers a scoring shot.</summary>
    public void SetFieldingByAiBasedOnBatsmanShots(Vector3 ballPos, float ballAngle, bool isBoundary) => throw new NotImplementedException();

    public int CalculatePowerPlay() => throw new NotImplementedException();
}
