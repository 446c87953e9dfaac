/*
 * Ties each row of the settings panel to a saved preference and, where the game must react at
 * once, to the session, the sound or the batting controls. OnCreated wires it all through Row,
 * which loads the stored choice and subscribes the saving; a row's own effect is subscribed after
 * that and so runs once the choice is stored. Rows without a further handler only store their
 * number.
 */
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>The player's settings, in the menu and in the pause of a match. Each takes effect and is saved at once.</summary>
public sealed class GameSettings : Component, IBackReceiver
{
    private static readonly string[] OffOn = ["OFF", "ON"];

    [Child("Rows/Button_Back")]
    private readonly Button back = null!;

    private static GameManager Session => GameManager.Instance;

    /// <summary>
    /// Stores the scheme itself, so a caller that does not come through the row gets it saved too.
    /// With a ball already released in a started match the player is only told to wait; from
    /// kAdjustSwingOrSpin onwards the batting controls are set at once; otherwise, as outside a
    /// match, nothing more is done.
    /// </summary>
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

    bool IBackReceiver.OnBackKey()
    {
        back.Click();
        return true;
    }

    protected override void OnCreated()
    {
        back.Clicked += () =>
        {
            SoundManager.Instance.PlaySoundWithFileName("click");
            Object.SetActive(false);
        };
        // The position of a label is cast to ControlType and is also the number saved, so the
        // labels must keep the order of the enum's values.
        Row("Controls", ["STICK", "SWIPE", "SWIPE AND FOOTWORK", "STICK AND FOOTWORK"], "GameControlls", (int)ControlType.PRO_JOYSTICK)
            .Changed += chosen => SetControls((ControlType)chosen);
        Row("BattingCamera", ["BROADCAST", "CLOSE", "HELMET"], "BattingCam", 0)
            .Changed += static chosen => Session.BattingCamSelected = (GameManager.BattingCam)chosen;
        Row("BowlingCamera", ["BROADCAST", "CLOSE"], "BowlingCam", 0)
            .Changed += static chosen => Session.BowlingCamSelected = (GameManager.BowlingCam)chosen;
        Row("Sound", OffOn, "PlaySound", 1).Changed += static chosen => SwitchSound(chosen == 1);
        Row("Trail", OffOn, "BallTrail", 1);
        Row("PitchMark", OffOn, "PitchCursor", 1);
        Row("Timing", OffOn, "TimingMeter", 1);
        Row("BallType", OffOn, "BowlType_", 1).Changed += static chosen => Session.bIsShowBallType = chosen == 1;
    }

    private static void SwitchSound(bool isOn)
    {
        var sound = SoundManager.Instance;
        sound.isSoundButtonOn = isOn;
        sound.StopAllSound();
        if (GamePlayController.Existing is null)
        {
            sound.PlayMainMenuSound();
        }
    }

    /// <summary>
    /// The last argument is the index chosen when nothing is saved yet. Saving is subscribed after
    /// Offer, so filling the row cannot write the preference.
    /// </summary>
    private ChoiceRow Row(string name, string[] values, string key, int otherwise)
    {
        var row = Object.FindChild("Rows")!.FindChild(name)!.RequireComponent<ChoiceRow>();
        row.Offer(values, World.Preferences.GetInt(key, otherwise));
        row.Changed += chosen => World.Preferences.SetInt(key, chosen);
        return row;
    }
}
