using System.Globalization;
using Sulvaret.Engine.Input;

namespace Sulvaret.Game;

/// <summary>A setting as the player sees it, with what changes at once when he chooses another value.</summary>
/// <param name="Guide">What it does, in his words. {0} stands for what aims on the device in hand, {1} for how a stroke is swiped with it.</param>
public sealed record SettingRow(Setting Setting, SettingTab Tab, string Name, string Guide)
{
    public static readonly SettingRow[] All =
    [
        new(
            Setting.Controls, SettingTab.Controls, "BATTING CONTROLS",
            "Stick: aim with {0}, then one of three strokes. Swipe: {1}. With footwork you also choose how far he goes to the ball.")
        { Apply = ChangeControls, IsOnFirstPage = true },
        new(Setting.InterfaceSize, SettingTab.Controls, "SIZE OF THE CONTROLS", "Makes the score and the controls of a match larger.")
        { Apply = static chosen => World.Current.Interface.Size = GameManager.InterfaceSizes[chosen] },
        new(Setting.TimingMeter, SettingTab.Controls, "TIMING METER", "Tells after each stroke whether it was early or late."),
        new(Setting.Vibration, SettingTab.Controls, "VIBRATION", "The gamepad shakes when you hit the ball, and when a wicket falls.")
        { IsThere = static () => World.Current.Host.CanRumble },

        new(Setting.BattingCamera, SettingTab.Picture, "BATTING CAMERA", "Where you watch from while you bat.")
        { Apply = static chosen => Session.BattingCamSelected = (GameManager.BattingCam)chosen, IsOnFirstPage = true },
        new(Setting.BowlingCamera, SettingTab.Picture, "BOWLING CAMERA", "Where you watch from while you bowl.")
        { Apply = static chosen => Session.BowlingCamSelected = (GameManager.BowlingCam)chosen },
        new(Setting.Quality, SettingTab.Picture, "PICTURE QUALITY", "Automatic takes the finest picture that runs smoothly on this computer.")
        { Apply = static chosen => Session.SetQualityLevel((GameManager.QualityLevel)chosen), IsOnFirstPage = true },
        new(Setting.LessMotion, SettingTab.Picture, "LESS MOTION", "Screens fade in and do not slide.")
        { Apply = static chosen => World.Current.Interface.Motion.IsReduced = chosen == 1 },

        new(Setting.Sound, SettingTab.Sound, "SOUND", "Music, the crowd, bat and ball.") { Apply = static _ => ChangeSound(), IsOnFirstPage = true },
        new(Setting.Commentary, SettingTab.Sound, "COMMENTARY", "Two commentators follow the match.")
        { Apply = static chosen => CommentaryManager.Instance.isCommentaryButtonOn = chosen == 1, IsOnFirstPage = true },

        new(Setting.BallTrail, SettingTab.Ball, "BALL TRAIL", "The ball draws a line behind it."),
        new(Setting.PitchMark, SettingTab.Ball, "PITCH MARK", "Shows you where the ball will pitch when you bat."),
        new(Setting.DeliveryName, SettingTab.Ball, "NAME OF THE DELIVERY", "You know what the bowler is going to bowl.")
        { Apply = static chosen => Session.bIsShowBallType = chosen == 1 },

        new(Setting.Hints, SettingTab.Game, "HINTS", "Explains each set-up page and each control once. Turn hints on again to see them all afresh.")
        {
            Apply = static chosen =>
            {
                if (chosen == 1)
                {
                    FirstOvers.BeginAgain();
                }
            },
        },
        new(Setting.Ceremony, SettingTab.Game, "CEREMONY", "Anthems, the choice of openers and the walk to the middle before quick matches and cup games. Tests and finals always have them."),
        new(Setting.EventLog, SettingTab.Game, "EVENT LOG", "Notes how you play in Events.txt, beside your saved games. It holds no names and stays on this computer."),
    ];

    /// <summary>Gets the place of the new value. Without it whoever needs the setting reads it in time.</summary>
    public Action<int>? Apply { get; init; }

    /// <summary>It is one of the few that most players look for.</summary>
    public bool IsOnFirstPage { get; init; }

    /// <summary>Whether this computer can do it.</summary>
    public Func<bool> IsThere { get; init; } = static () => true;

    private static GameManager Session => GameManager.Instance;

    public static SettingRow Of(Setting setting) => Array.Find(All, row => row.Setting == setting)!;

    public string GuideFor(InputDevice device)
    {
        var (aim, swipe) = device switch
        {
            InputDevice.Gamepad => ("the left stick", "flick the left stick to where the ball shall go"),
            InputDevice.Keyboard => ("the arrows", "press the arrow to where the ball shall go, or draw the stroke with the mouse"),
            _ => ("the stick on the screen", "draw the stroke with the mouse"),
        };
        return string.Format(CultureInfo.InvariantCulture, Guide, aim, swipe);
    }

    public void Choose(int value)
    {
        Setting.Chosen = value;
        Apply?.Invoke(value);
    }

    private static void ChangeControls(int scheme)
    {
        Session.setGameControls(scheme);
        if (GamePlayController.Existing is { isMatchStarted: true } match && match.m_BallController.mb_IsBallReleased)
        {
            Session.showToastOnUiThread("CONTROLS CHANGE WITH THE NEXT BALL", isNews: true);
        }
        else if (GamePlayController.Existing?.m_BowlerController is { m_BowlerDeliveryState: >= BowlerController.BowlerDeliveryState.kAdjustSwingOrSpin })
        {
            GamePlayController.Instance.m_BatsmanController.setBattingControls();
        }
    }

    private static void ChangeSound()
    {
        var sound = SoundManager.Instance;
        sound.isSoundButtonOn = Setting.Sound.IsOn;
        sound.StopAllSound();
        if (GamePlayController.Existing is null)
        {
            sound.PlayMainMenuSound();
        }
    }
}
