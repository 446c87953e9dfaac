using Sulvaret.Engine.Graphics;

namespace Sulvaret.Game;

public sealed partial class GameManager
{
    /// <summary>The UI scales that the player can choose from.</summary>
    public static readonly float[] InterfaceSizes = [1, 1.15f, 1.3f];

    private static readonly WorldLocal<ControlTypeHolder> ControlTypeInForce = new();

    public QualityLevel qualityLevel { get; private set; }
    /// <summary>Whether the batting player sees which delivery is coming.</summary>
    public bool bIsShowBallType = true;
    public bool IsSwipeControlActive;
    public bool IsClassicControlsActive;
    public bool IsProControlActive;
    public BattingCam BattingCamSelected;
    public BowlingCam BowlingCamSelected;
    public int targetFPS = 60;

    public enum QualityLevel
    {
        Low,
        Medium,
        High,
        VeryHigh,
    }

    /// <summary>A venue's time of day.</summary>
    public enum StadiumMode
    {
        Morning,
        Afternoon,
        Evening,
        Dusk,
        Night,
    }

    public enum BattingCam
    {
        Normal,
        Nets,
        Helmet,
        TOTAL,
    }

    public enum BowlingCam
    {
        Normal,
        Nets,
        TOTAL,
    }

    public static ControlType currentControlType
    {
        get => ControlTypeInForce.GetOrCreate(static () => new ControlTypeHolder()).Value;
        private set => ControlTypeInForce.GetOrCreate(static () => new ControlTypeHolder()).Value = value;
    }

    /// <summary>Takes a <see cref="ControlType"/> as the integer stored in the preferences.</summary>
    public void setGameControls(int type)
    {
        currentControlType = (ControlType)type;
        if (type is < (int)ControlType.JOYSTICK or > (int)ControlType.PRO_JOYSTICK)
        {
            return;
        }
        IsClassicControlsActive = currentControlType == ControlType.CLASSIC_SWIPE;
        IsSwipeControlActive = IsClassicControlsActive || currentControlType == ControlType.LEGACY_SWIPE;
        IsProControlActive = currentControlType == ControlType.PRO_JOYSTICK;
    }

    /// <summary>The best quality that the machine can handle, or the lowest if that is unknown.</summary>
    public static QualityLevel GetRecommendedQualityLevel() =>
        World.Current.Graphics.SuitableQuality is { } suitable ? (QualityLevel)GraphicsQuality.Levels.IndexOf(suitable) : QualityLevel.Low;

    /// <summary>The lowest level is the default and means automatic quality.</summary>
    public void SetQualityLevel(QualityLevel level)
    {
        qualityLevel = level;
        World.Graphics.Quality = level is > QualityLevel.Low and <= QualityLevel.VeryHigh ? GraphicsQuality.Levels[(int)level] : null;
    }

    private void ReadDeviceSettings()
    {
        const long smallDevice = 512L << 20;
        BattingCamSelected = (BattingCam)Setting.BattingCamera.Chosen;
        BowlingCamSelected = (BowlingCam)Setting.BowlingCamera.Chosen;
        World.Interface.Size = InterfaceSizes[Setting.InterfaceSize.Chosen];
        World.Interface.Motion.IsReduced = Setting.LessMotion.IsOn;
        SetQualityLevel((QualityLevel)Setting.Quality.Chosen);
        targetFPS = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes <= smallDevice ? 30 : 60;
    }

    private void ReadControlSettings()
    {
        setGameControls(Setting.Controls.Chosen);
        bIsShowBallType = Setting.DeliveryName.IsOn;
    }

    private sealed class ControlTypeHolder
    {
        public ControlType Value { get; set; }
    }
}
