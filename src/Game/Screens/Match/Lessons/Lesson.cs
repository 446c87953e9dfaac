using System.Globalization;
using Sulvaret.Engine.Input;
using static Sulvaret.Game.BowlerController.BowlerDeliveryState;

namespace Sulvaret.Game;

/// <summary>One control that a beginner is shown, while he can use it.</summary>
/// <param name="Number">Under which it is remembered as learned; it never changes.</param>
/// <param name="Words">What to do with it; {0} stands for whatever steers on the device in hand, {1} for how a stroke is swiped with it.</param>
/// <param name="Controls">Below the match's controls; the hand points at the first that shows. Without one it sweeps over the picture.</param>
/// <param name="IsDone">The player has done it, or something that comes after it.</param>
public sealed record Lesson(int Number, string Words, string[] Controls, Func<GamePlayController, bool> IsDue, Func<GamePlayController, bool> IsDone)
{
    /// <summary>How the hand shows it.</summary>
    public HandGesture Gesture { get; init; }

    /// <summary>Nobody gets on without it: it comes back after the first over too, and in the nets.</summary>
    public bool StaysUntilDone { get; init; }

    /// <summary>There is nothing to do, only to know: who was quicker still reads it during the run-up.</summary>
    public bool IsNews { get; init; }

    /// <summary>In the order in which a ball brings them.</summary>
    public static IReadOnlyList<Lesson> OfBatting { get; } =
    [
        new(
            0, "AIM YOUR SHOT WITH {0}", ["BattingControls/JoyStick_Batting"],
            static match => !match.m_BallController.mb_IsBallReleased && !match.m_BowlerController.IsRunningUp,
            static match => IsPushed("H_ShotDir", "V_ShotDir"))
        { Gesture = HandGesture.Push },
        new(
            1, "THE BOWLER WAITS UNTIL YOU ARE READY", ["BowlingControls/Button_Ready"],
            static match => match.m_BowlerController is { IsWaitingForPlayer: true, m_BowlerDeliveryState: > kSelectDeliveryType },
            static match => match.m_BowlerController.m_BowlerDeliveryState >= kReadyToBowl),
        new(
            2, "HIT WHEN THE RING CLOSES", ["BattingControls/Button_Frontfoot", "BattingControls/NormalShotBG/Button_ShotStroke"],
            static match => IsBallComing(match) && GameManager.currentControlType is ControlType.JOYSTICK or ControlType.PRO_JOYSTICK,
            IsHitInTime)
        { Gesture = HandGesture.Hit, StaysUntilDone = true },
        new(
            3, "{1} TO WHERE THE BALL SHALL GO WHEN THE RING CLOSES", [],
            static match => IsBallComing(match) && GameManager.currentControlType is ControlType.CLASSIC_SWIPE or ControlType.LEGACY_SWIPE,
            IsHitInTime)
        { Gesture = HandGesture.Hit, StaysUntilDone = true },
        new(
            4, "THERE IS A RUN IN IT", ["BattingControls/Button_RunStart"],
            static match => match.m_BatsmanController.IsRunOn,
            static match => match.m_BatsmanController.mb_IsRBWStarted),
        new(
            5, "FROM NOW ON THE BOWLER COMES BY HIMSELF", ["BowlingControls/Button_Ready"],
            static match => !FirstOvers.AreOn && !GameManager.Instance.IsNets && !match.m_BowlerController.IsWaitingForPlayer,
            static match => match.m_BowlerController.IsRunningUp)
        { StaysUntilDone = true, IsNews = true },
    ];

    public static IReadOnlyList<Lesson> OfBowling { get; } =
    [
        new(
            8, "AIM THE BALL WITH {0}", ["BowlingControls/JoyStick_Bowling"],
            static match => match.m_BowlerController.m_BowlerDeliveryState == kAdjustPitchPointer,
            static match => IsPushed("H_BowlDir", "V_BowlDir") || match.m_BowlerController.m_BowlerDeliveryState > kAdjustPitchPointer)
        { Gesture = HandGesture.Push },
        Step(9, "PRESS WHEN THE MARK LIES RIGHT", kAdjustPitchPointer),
        new(
            10, "CHOOSE WHAT THE BALL DOES", ["BowlingControls/FastDeliveries", "BowlingControls/OffSpinDeliveries", "BowlingControls/LegSpinDeliveries"],
            static match => match.m_BowlerController.m_BowlerDeliveryState == kSelectDeliveryType,
            static match => match.m_BowlerController.m_BowlerDeliveryState > kSelectDeliveryType),
        new(
            11, "MORE OR LESS OF IT WITH {0}", ["BowlingControls/SwingOrSpinBG"],
            static match => match.m_BowlerController is { m_BowlerDeliveryState: kAdjustSwingOrSpin, mf_SwingOrSpin: not 0 },
            static match => match.m_BowlerController.m_BowlerDeliveryState > kAdjustSwingOrSpin),
        Step(12, "STOP THE SPEED IN THE YELLOW, NOT BEYOND", kAdjustSpeedoMeter),
    ];

    private static Lesson Step(int number, string words, BowlerController.BowlerDeliveryState step) => new(
        number, words, ["BowlingControls/Button_Ok"],
        match => match.m_BowlerController.m_BowlerDeliveryState == step,
        match => match.m_BowlerController.m_BowlerDeliveryState > step);

    /// <summary>The words for the device in hand.</summary>
    public string WordsFor(InputDevice device)
    {
        var (steers, swipe) = device switch
        {
            InputDevice.Gamepad => ("THE LEFT STICK", "FLICK THE LEFT STICK"),
            InputDevice.Keyboard => ("THE ARROW KEYS", "PRESS THE ARROW"),
            _ => (Gesture == HandGesture.Push ? "THIS STICK" : "A SWIPE", "SWIPE"),
        };
        return string.Format(CultureInfo.InvariantCulture, Words, steers, swipe);
    }

    private static bool IsPushed(string horizontal, string vertical) =>
        World.Current.Input.Axis(horizontal) != 0 || World.Current.Input.Axis(vertical) != 0;

    /// <summary>Most beginners hit as the ball arrives, which is far too late. A wild or late stroke has taught nobody anything.</summary>
    private static bool IsHitInTime(GamePlayController match) =>
        match.m_BatsmanController.mb_IsUserShotPlayed && match.Display.Stroke is { IsPerfect: true } or { IsWild: false, Early: > 0 };

    private static bool IsBallComing(GamePlayController match) =>
        (match.m_BowlerController.IsRunningUp || match.m_BallController is { mb_IsBallReleased: true, m_CurrentBallState: Ball.CurrentBallState.InBowlerView })
        && !match.m_BatsmanController.mb_IsUserShotPlayed;
}
