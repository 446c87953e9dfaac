using Sulvaret.Engine.Input;
using Sulvaret.Engine.Interface;

namespace Sulvaret.Game;

/// <summary>
/// Plays a match with nothing but key and pointer events: takes the first answer of every screen, bowls straight at a
/// legal speed, and drives back past him when the ball is there. He waits for nothing that can be skipped.
/// </summary>
internal sealed class ScriptedPlayer(World world)
{
    /// <summary>Frames between two actions, as a hand needs them.</summary>
    private const int Beat = 8;

    /// <summary>Frames to read a new screen.</summary>
    private const int Reading = 16;

    /// <summary>How often the same answer is given before another is looked for.</summary>
    private const int Stubbornness = 3;

    private const float NearStumps = 0.15f;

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
            Bowl(match);
        }
    }

    private bool HasReadScreen()
    {
        var shown = world.Interface.Focus?.Object.GetComponentInParents<FocusScope>();
        if (shown != screen)
        {
            (screen, readFrom) = (shown, frame + Reading);
        }
        return screen is null || frame >= readFrom;
    }

    /// <summary>By mouse and by keyboard in turn: both must lead through the match.</summary>
    private void Answer(Button choice)
    {
        // A key meant for the game may have moved the focus to a tab, which leads nowhere.
        sameChoices = choice == lastChoice ? sameChoices + 1 : 0;
        lastChoice = choice;
        if (sameChoices > Stubbornness)
        {
            Hold(Key.Down);
            return;
        }
        if (answers++ % 2 == 0)
        {
            Hold(Key.Enter);
            return;
        }
        world.Input.MovePointer(world.Interface.PointerOn(choice.GetComponent<Element>()!.Bounds.Centre));
        world.Input.PressPointer();
    }

    private void Bat(GamePlayController match)
    {
        // A stroke takes about as long to come round as the ball from here to the crease.
        const float strokeBegins = -3;
        var ball = match.m_BallController;
        if (ball.mb_IsBallReleased && ball.Transform.Position.Z > strokeBegins && !match.m_BatsmanController.mb_IsUserShotPlayed)
        {
            Hold(Key.Down);
            Hold(Key.S);
        }
        else if (frame % Beat == 0 && (!ball.mb_IsBallReleased || match.m_BatsmanController.m_StartRunButton is { CanBePressed: true }))
        {
            Hold(Key.Space);
        }
    }

    private void Bowl(GamePlayController match)
    {
        var bowler = match.m_BowlerController;
        var aside = match.m_PitchCursor.Transform.Position.X;
        switch (bowler.m_BowlerDeliveryState)
        {
            case BowlerController.BowlerDeliveryState.kAdjustPitchPointer when MathF.Abs(aside) > NearStumps:
                Hold(aside > 0 ? Key.Left : Key.Right);
                break;
            case BowlerController.BowlerDeliveryState.kSelectDeliveryType:
                Hold(Key.D1);
                break;
            case BowlerController.BowlerDeliveryState.kAdjustSpeedoMeter when bowler.mf_SpeedBarFill is < 0.3f or > 0.75f:
                break;
            default:
                Hold(Key.Space);
                break;
        }
    }

    private void Hold(Key key)
    {
        world.Input.PressKey(key);
        held.Add(key);
    }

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
        world.Input.ReleasePointer();
    }
}
