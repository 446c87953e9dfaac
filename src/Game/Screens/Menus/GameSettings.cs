using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The player's settings, in the menu and in the pause of a match. Each takes effect and is saved at once.</summary>
public sealed class GameSettings : Component, IFrameStep
{
    private static readonly string[] OffOn = ["OFF", "ON"];

    private static readonly Dictionary<string, string> Guide = new()
    {
        ["Controls"] = "STICK: aim with the arrows, then one of three strokes.\nSWIPE: draw the stroke with the mouse.\n"
            + "With FOOTWORK you also choose how far the batsman goes to the ball.",
        ["BattingCamera"] = "Where you watch from while you bat.",
        ["BowlingCamera"] = "Where you watch from while you bowl.",
        ["InterfaceSize"] = "Makes the controls of a match larger.",
        ["Quality"] = "How fine the picture is. AUTOMATIC suits most computers.",
        ["Sound"] = "Music, the crowd and the game.",
        ["Commentary"] = "Two commentators follow the match.",
        ["Trail"] = "The ball draws a line behind it.",
        ["PitchMark"] = "Shows a batsman where the ball will pitch.",
        ["Timing"] = "Shows after each stroke whether it was early or late.",
        ["BallType"] = "Names the delivery before it is bowled.",
        ["LessMotion"] = "Screens fade in and do not slide.",
    };

    [Child("Button_Back")]
    private readonly Button back = null!;

    [Child("Body/Guide/Title")]
    private readonly Text guideTitle = null!;

    [Child("Body/Guide/Text")]
    private readonly Text guideText = null!;

    private static GameManager Session => GameManager.Instance;

    public void SetControls(ControlType scheme)
    {
        World.Preferences.SetInt("GameControlls", (int)scheme);
        Session.setGameControls((int)scheme);
        if (GamePlayController.Existing is { isMatchStarted: true } match && match.m_BallController.mb_IsBallReleased)
        {
            Session.showToastOnUiThread("CONTROLS CHANGE WITH THE NEXT BALL");
        }
        else if (GamePlayController.Existing?.m_BowlerController is { m_BowlerDeliveryState: >= BowlerController.BowlerDeliveryState.kAdjustSwingOrSpin })
        {
            GamePlayController.Instance.m_BatsmanController.setBattingControls();
        }
    }

    void IFrameStep.FrameStep()
    {
        if (World.Interface.Focus is { } row && Guide.TryGetValue(row.Name, out var text) && guideText.Value != text)
        {
            guideText.Value = text;
            guideTitle.Value = row.Object.GetComponentsBelow<Text>()[0].Value;
        }
    }

    protected override void OnCreated()
    {
        back.Clicked += () => World.Interface.Screens.Close(this);
        Row("Controls", ["STICK", "SWIPE", "SWIPE AND FOOTWORK", "STICK AND FOOTWORK"], "GameControlls", (int)ControlType.PRO_JOYSTICK)
            .Changed += chosen => SetControls((ControlType)chosen);
        Row("BattingCamera", ["BROADCAST", "CLOSE", "HELMET"], "BattingCam", 0)
            .Changed += static chosen => Session.BattingCamSelected = (GameManager.BattingCam)chosen;
        Row("BowlingCamera", ["BROADCAST", "CLOSE"], "BowlingCam", 0)
            .Changed += static chosen => Session.BowlingCamSelected = (GameManager.BowlingCam)chosen;
        Row("InterfaceSize", [.. GameManager.InterfaceSizes.Select(static size => $"{size * 100:F0} %")], "InterfaceSize", 0)
            .Changed += chosen => World.Interface.Size = GameManager.InterfaceSizes[chosen];
        Row("Quality", ["AUTOMATIC", "MEDIUM", "HIGH", "VERY HIGH"], "UserCustomDeviceConfig", 0)
            .Changed += static chosen => Session.SetQualityLevel((GameManager.QualityLevel)chosen);
        Row("LessMotion", OffOn, "LessMotion", 0).Changed += chosen => World.Interface.Motion.IsReduced = chosen == 1;
        Row("Sound", OffOn, "PlaySound", 1).Changed += static chosen => SwitchSound(chosen == 1);
        Row("Commentary", OffOn, "PlayCommentary", 1).Changed += static chosen => SwitchCommentary(chosen == 1);
        Row("Trail", OffOn, "BallTrail", 1);
        Row("PitchMark", OffOn, "PitchCursor", 1);
        Row("Timing", OffOn, "TimingMeter", 1);
        Row("BallType", OffOn, "BowlType_", 1).Changed += static chosen => Session.bIsShowBallType = chosen == 1;
    }

    protected override void OnEnabled()
    {
        // The pause menu has the same two switches.
        Row("Sound").Offer(OffOn, World.Preferences.GetInt("PlaySound", 1));
        Row("Commentary").Offer(OffOn, World.Preferences.GetInt("PlayCommentary", 1));
    }

    internal static void SwitchCommentary(bool isOn)
    {
        World.Current.Preferences.SetInt("PlayCommentary", isOn ? 1 : 0);
        CommentaryManager.Instance.isCommentaryButtonOn = isOn;
    }

    internal static void SwitchSound(bool isOn)
    {
        World.Current.Preferences.SetInt("PlaySound", isOn ? 1 : 0);
        var sound = SoundManager.Instance;
        sound.isSoundButtonOn = isOn;
        sound.StopAllSound();
        if (GamePlayController.Existing is null)
        {
            sound.PlayMainMenuSound();
        }
    }

    private ChoiceRow Row(string name, string[] values, string key, int otherwise)
    {
        var row = Row(name);
        row.Offer(values, World.Preferences.GetInt(key, otherwise));
        row.Changed += chosen => World.Preferences.SetInt(key, chosen);
        return row;
    }

    private ChoiceRow Row(string name) => Object.FindChild("Body/Rows")!.FindChild(name)!.RequireComponent<ChoiceRow>();
}
