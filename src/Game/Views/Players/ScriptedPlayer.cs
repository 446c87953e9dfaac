using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Plays a match purely through input events. It takes the first answer on every screen, bowls straight at a legal
/// speed, drives back past the bowler and skips everything that can be skipped.
/// </summary>
internal sealed class ScriptedPlayer
{
    /// <summary>Frames between actions, roughly a human pace.</summary>
    private const int Beat = 8;

    /// <summary>Frames to read a new screen.</summary>
    private const int Reading = 16;

    /// <summary>How many times to repeat an answer before trying another.</summary>
    private const int Stubbornness = 3;

    private readonly World world;
    private readonly InputDevice? only;
    private readonly ScriptedHands hands;
    private readonly ScriptedBowling bowling;
    private readonly ScriptedStrokes? strokes;
    private int frame;
    private int answers;
    private Button? lastChoice;
    private int sameChoices;
    private SceneObject? screen;
    private int readFrom;

    /// <param name="only">The only device to use; null alternates between keyboard and mouse.</param>
    /// <param name="habits">If given, the player builds a proper innings and bowls to a plan, using the keyboard.</param>
    public ScriptedPlayer(World world, InputDevice? only = null, PlayerHabits? habits = null)
    {
        (this.world, this.only) = (world, only);
        hands = new ScriptedHands(world, only);
        bowling = new ScriptedBowling(hands, hasPlan: habits is { IsCarelessBowler: false });
        strokes = habits is null ? null : new ScriptedStrokes(world, habits);
    }

    /// <summary>Call this before each frame.</summary>
    public void Act()
    {
        // A click only registers if the pointer is released in a later frame.
        if (frame % Beat == 3)
        {
            hands.LetGo();
        }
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
        else if (match is { Display.IsAside: true } or { Haste.IsPossible: true } && hands.Device is not InputDevice.Pointer)
        {
            hands.Hold(hands.Device == InputDevice.Gamepad ? Key.PadSouth : Key.Space);
        }
        else if (match is not null && !GameManager.Instance.isUserBatting)
        {
            bowling.Act(match);
        }
    }

    private bool HasReadScreen()
    {
        var shown = world.Interface.Focus is null ? null : world.Interface.Screens.TopObject;
        if (shown != screen)
        {
            (screen, readFrom, lastChoice) = (shown, frame + Reading, null);
        }
        return screen is null || frame >= readFrom;
    }

    private void Answer(Button choice)
    {
        // A key meant for the match may have moved the focus to a tab, which is a dead end.
        sameChoices = choice == lastChoice ? sameChoices + 1 : 0;
        lastChoice = choice;
        var device = only ?? (answers++ % 2 == 0 ? InputDevice.Keyboard : InputDevice.Pointer);
        if (device == InputDevice.Pointer)
        {
            hands.Click(sameChoices > Stubbornness ? world.Interface.Screens.Answer ?? choice : choice);
        }
        else if (device == InputDevice.Gamepad)
        {
            hands.Hold(sameChoices > Stubbornness ? Key.PadDown : Key.PadSouth);
        }
        else
        {
            hands.Hold(sameChoices > Stubbornness ? Key.Down : Key.Enter);
        }
    }

    private void Bat(GamePlayController match)
    {
        // A shot takes about as long to play as the ball takes from this point to the crease.
        const float strokeBegins = -3;
        var ball = match.m_BallController;
        var isShotDue = ball.mb_IsBallReleased && !match.m_BatsmanController.mb_IsUserShotPlayed;
        if (isShotDue && strokes is not null)
        {
            foreach (var key in strokes.Keys(match))
            {
                hands.Hold(key);
            }
        }
        else if (isShotDue && ball.Transform.Position.Z > strokeBegins)
        {
            // A mouse can only do one thing at a time, so it has already set the direction.
            if (only != InputDevice.Pointer)
            {
                hands.Steer(-Vector2.UnitY, "BattingControls/JoyStick_Batting");
            }
            hands.Press("BattingControls/Button_Frontfoot");
        }
        else if (frame % Beat != 0)
        {
            return;
        }
        else if (only == InputDevice.Pointer && !ball.mb_IsBallReleased && world.Input.Axis("V_ShotDir") == 0
            && ScriptedHands.Find("BattingControls/JoyStick_Batting") is { IsActiveInHierarchy: true })
        {
            hands.Steer(-Vector2.UnitY, "BattingControls/JoyStick_Batting");
        }
        else if (!ball.mb_IsBallReleased)
        {
            hands.Press("BowlingControls/Button_Ready");
        }
        else if (match.m_BatsmanController.IsRunOn)
        {
            hands.Press("BattingControls/Button_RunStart");
        }
    }
}
