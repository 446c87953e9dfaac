using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Plays a match with nothing but key and pointer events: takes the first answer of every screen, bowls straight at a
/// legal speed, and drives back past him when the ball is there. He waits for nothing that can be skipped.
/// </summary>
/// <param name="only">The one device that he has; without it he changes between keyboard and mouse.</param>
/// <param name="habits">With them he plays a real innings and bowls to a plan, by the keyboard.</param>
internal sealed class ScriptedPlayer(World world, InputDevice? only = null, PlayerHabits? habits = null)
{
    /// <summary>Frames between two actions, as a hand needs them.</summary>
    private const int Beat = 8;

    /// <summary>Frames to read a new screen.</summary>
    private const int Reading = 16;

    /// <summary>How often the same answer is given before another is looked for.</summary>
    private const int Stubbornness = 3;

    private const float NearStumps = 0.15f;

    // Where and how fast a person means to bowl: metres, and the share of the speed bar.
    private const float NearAim = 0.4f;
    private const float FastInYellow = 0.72f;

    private static readonly float[] Lengths = [5.5f, 6, 5, 8.4f, 5.5f, 2.5f];

    private readonly ScriptedStrokes? strokes = habits is null ? null : new ScriptedStrokes(world, habits);
    private readonly List<Key> held = [];
    private int frame;
    private int answers;
    private Button? lastChoice;
    private int sameChoices;
    private FocusScope? screen;
    private int readFrom;

    /// <summary>Once a frame, before it runs.</summary>
    public void Act()
    {
        Release();
        frame++;
        var match = GamePlayController.Existing is { isMatchStarted: true } begun ? begun : null;
        if (world.Interface.Focus is null && match is not null && GameManager.Instance.isUserBatting)
        {
            Bat(match);
        }
        if (frame % Beat != 0 || !HasReadScreen())
        {
            return;
        }
        if (world.Interface.Focus is { } choice)
        {
            Answer(choice);
        }
        else if (match is not null && !GameManager.Instance.isUserBatting)
        {
            if (habits is null or { IsCarelessBowler: true })
            {
                Bowl(match);
            }
            else
            {
                BowlToPlan(match);
            }
        }
    }

    private bool HasReadScreen()
    {
        var shown = world.Interface.Focus?.Object.GetComponentInParents<FocusScope>();
        if (shown != screen)
        {
            (screen, readFrom, lastChoice) = (shown, frame + Reading, null);
        }
        return screen is null || frame >= readFrom;
    }

    private void Answer(Button choice)
    {
        // A key meant for the game may have moved the focus to a tab, which leads nowhere.
        sameChoices = choice == lastChoice ? sameChoices + 1 : 0;
        lastChoice = choice;
        var device = only ?? (answers++ % 2 == 0 ? InputDevice.Keyboard : InputDevice.Pointer);
        if (device == InputDevice.Pointer)
        {
            Click(choice);
        }
        else if (device == InputDevice.Gamepad)
        {
            Hold(sameChoices > Stubbornness ? Key.PadDown : Key.PadSouth);
        }
        else
        {
            Hold(sameChoices > Stubbornness ? Key.Down : Key.Enter);
        }
    }

    private void Bat(GamePlayController match)
    {
        // A stroke takes about as long to come round as the ball from here to the crease.
        const float strokeBegins = -3;
        var ball = match.m_BallController;
        if (strokes is not null && ball.mb_IsBallReleased && !match.m_BatsmanController.mb_IsUserShotPlayed)
        {
            foreach (var key in strokes.Keys(match))
            {
                Hold(key);
            }
        }
        else if (strokes is null && ball.mb_IsBallReleased && ball.Transform.Position.Z > strokeBegins && !match.m_BatsmanController.mb_IsUserShotPlayed)
        {
            // A mouse has set the direction before: it can do only one thing at a time.
            if (only != InputDevice.Pointer)
            {
                Steer(-Vector2.UnitY, "BattingControls/JoyStick_Batting");
            }
            Press("BattingControls/Button_Frontfoot");
        }
        else if (frame % Beat != 0)
        {
            return;
        }
        else if (only == InputDevice.Pointer && !ball.mb_IsBallReleased && world.Input.Axis("V_ShotDir") == 0
            && Find("BattingControls/JoyStick_Batting") is { IsActiveInHierarchy: true })
        {
            Steer(-Vector2.UnitY, "BattingControls/JoyStick_Batting");
        }
        else if (!ball.mb_IsBallReleased)
        {
            Press("BowlingControls/Button_Ready");
        }
        else if (strokes is null || match.m_BatsmanController.IsRunOn)
        {
            Press("BattingControls/Button_RunStart");
        }
    }

    private void Bowl(GamePlayController match)
    {
        var bowler = match.m_BowlerController;
        var aside = match.m_PitchCursor.Transform.Position.X;
        switch (bowler.m_BowlerDeliveryState)
        {
            case BowlerController.BowlerDeliveryState.kAdjustPitchPointer when MathF.Abs(aside) > NearStumps:
                Steer(aside > 0 ? -Vector2.UnitX : Vector2.UnitX, "BowlingControls/JoyStick_Bowling");
                break;
            case BowlerController.BowlerDeliveryState.kSelectDeliveryType:
                ChooseDelivery();
                break;
            case BowlerController.BowlerDeliveryState.kAdjustSpeedoMeter when bowler.mf_SpeedBarFill is < 0.3f or > 0.75f:
                break;
            default:
                Press("BowlingControls/Button_Ok");
                break;
        }
    }

    /// <summary>On a good length about the off stump, now and then a yorker or a short one, and as fast as is safe.</summary>
    private void BowlToPlan(GamePlayController match)
    {
        const float offStump = -0.12f;
        var bowler = match.m_BowlerController;
        var side = match.m_BatsmanController.m_BatsmanOnStrikeHandType == BatsmanController.BatsmanHand.kLeftHand ? -1 : 1;
        var ball = match.m_MatchInfo.CurrentInnings.TeamBallsFaced;
        var place = match.m_PitchCursor.Transform.Position;
        var miss = new Vector2((offStump * side) - place.X, Lengths[ball % Lengths.Length] - place.Z);
        switch (bowler.m_BowlerDeliveryState)
        {
            case BowlerController.BowlerDeliveryState.kAdjustPitchPointer when MathF.Abs(miss.X) > NearStumps || MathF.Abs(miss.Y) > NearAim:
                if (MathF.Abs(miss.X) > NearStumps)
                {
                    Hold(miss.X < 0 ? Key.Left : Key.Right);
                }
                if (MathF.Abs(miss.Y) > NearAim)
                {
                    Hold(miss.Y < 0 ? Key.Down : Key.Up);
                }
                break;
            case BowlerController.BowlerDeliveryState.kSelectDeliveryType:
                Hold(Key.D1 + (ball % bowler.m_ApplicableBowlingDeliveries.Count));
                break;
            case BowlerController.BowlerDeliveryState.kAdjustSpeedoMeter when bowler.mf_SpeedBarFill is < FastInYellow - 0.12f or > FastInYellow + 0.08f:
                break;
            default:
                Press("BowlingControls/Button_Ok");
                break;
        }
    }

    private void ChooseDelivery()
    {
        if (only == InputDevice.Gamepad)
        {
            Hold(Key.PadSouth);
        }
        else if (Find("BowlingControls")!.GetComponentsBelow<NumberedRows>().Find(static rows => rows.IsActiveAndEnabled) is { } rows)
        {
            Press(rows.Object.GetComponentsBelow<Button>().Find(static row => row.CanBePressed)!);
        }
    }

    private void Hold(Key key)
    {
        world.Input.PressKey(key);
        held.Add(key);
    }

    /// <summary>Pushes a stick of the match, or what stands for it on the device in hand.</summary>
    private void Steer(Vector2 way, string stick)
    {
        switch (only)
        {
            case InputDevice.Gamepad:
                world.Input.LeftStick = way;
                break;
            case InputDevice.Pointer when Find(stick) is { IsActiveInHierarchy: true } onScreen:
                var place = onScreen.RequireComponent<Element>().Bounds;
                world.Input.MovePointer(world.Interface.PointerOn(place.Centre + (new Vector2(way.X, -way.Y) * place.Width * 0.4f)));
                world.Input.PressPointer();
                break;
            case not InputDevice.Pointer:
                Hold(way.X < 0 ? Key.Left : way.X > 0 ? Key.Right : way.Y < 0 ? Key.Down : Key.Up);
                break;
        }
    }

    /// <summary>Presses a button of the match if it can be pressed now.</summary>
    private void Press(string path)
    {
        if (Find(path)?.GetComponent<Button>() is { CanBePressed: true } button)
        {
            Press(button);
        }
    }

    private void Press(Button button)
    {
        if (only == InputDevice.Pointer)
        {
            Click(button);
        }
        else
        {
            Hold(only == InputDevice.Gamepad ? button.PadKey : button.Key);
        }
    }

    private void Click(Button button)
    {
        world.Input.MovePointer(world.Interface.PointerOn(button.GetComponent<Element>()!.Bounds.Centre));
        world.Input.PressPointer();
    }

    private static SceneObject? Find(string control) => GamePlayController.Instance.m_UIInGameHUD.m_MainPanelHUD.FindChild(control);

    private void Release()
    {
        // A button counts as clicked only if the pointer is let go a frame later.
        if (frame % Beat != 3)
        {
            return;
        }
        foreach (var key in held)
        {
            world.Input.ReleaseKey(key);
        }
        held.Clear();
        world.Input.LeftStick = Vector2.Zero;
        world.Input.ReleasePointer();
    }
}
