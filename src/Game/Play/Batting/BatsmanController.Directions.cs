namespace Sulvaret.Game;

// Maps the stick or a swipe to a shot direction, allowing for the striker's handedness and the camera's side.
public partial class BatsmanController
{
    private const string ShotDirectionX = "H_ShotDir";
    private const string ShotDirectionY = "V_ShotDir";

    // Degrees, clockwise from straight up.
    private const float FirstSector = -22.5f;
    private const float SectorSize = 45;

    /// <summary>Clockwise from straight up.</summary>
    private static readonly JoyStickDirection[] Clockwise =
    [
        JoyStickDirection.Up, JoyStickDirection.RightUp, JoyStickDirection.Right, JoyStickDirection.RightDown,
        JoyStickDirection.Down, JoyStickDirection.LeftDown, JoyStickDirection.Left, JoyStickDirection.LeftUp,
    ];

    /// <summary>The shot direction, from the stick or a swipe's angle.</summary>
    /// <param name="useAngle">True to use the angle even in the stick control schemes.</param>
    public JoyStickDirection GetShotDirection(float angle, bool useAngle)
    {
        if (angle == 0 && useAngle)
        {
            return JoyStickDirection.Centre;
        }
        if (!useAngle && !GameManager.Instance.IsSwipeControlActive)
        {
            var stick = new Vector3(World.Input.Axis(ShotDirectionX), World.Input.Axis(ShotDirectionY), 0);
            if (stick.Length() < 0.2f)
            {
                return JoyStickDirection.Centre;
            }
            angle = AngleOf(stick);
        }
        if (m_BatsmanOnStrikeHandType == BatsmanHand.kNone)
        {
            return JoyStickDirection.Centre;
        }
        var sector = (int)MathF.Floor((angle - FirstSector) / SectorSize) & 7;
        return Clockwise[SectorForHand(sector)];
    }

    /// <summary>Mirrors the sector for a left-hander, and rotates it 180 degrees when the view is from behind the batsman.</summary>
    private int SectorForHand(int sector)
    {
        if (m_BatsmanOnStrikeHandType == BatsmanHand.kLeftHand)
        {
            sector = -sector;
        }
        return (IsAxisInverted ? sector + 4 : sector) & 7;
    }

    /// <summary>The starting angle of a direction's sector, for drawing it.</summary>
    public float GetAngleForJoystickDirection(int direction)
    {
        if (direction is < 1 or > 8 || m_BatsmanOnStrikeHandType == BatsmanHand.kNone)
        {
            return 0;
        }
        var wanted = Array.IndexOf(Clockwise, (JoyStickDirection)direction);
        var sector = 0;
        while (SectorForHand(sector) != wanted)
        {
            sector++;
        }
        var angle = FirstSector + (sector * SectorSize);
        return angle > 180 ? angle - 360 : angle;
    }

    public JoyStickDirection GetShotDirectionForAnimation(int shotIndex)
    {
        var direction = JoyStickDirection.Centre;
        foreach (var row in m_ShotMatrix_Balanced)
        {
            var column = Array.LastIndexOf(row, (AnimationIndex)shotIndex);
            if (column >= 0)
            {
                direction = (JoyStickDirection)column;
            }
        }
        if (direction == JoyStickDirection.Centre || GetOnStrikeBatsmanStats().battingHand != BatsmanHand.kLeftHand)
        {
            return direction;
        }
        return Clockwise[-Array.IndexOf(Clockwise, direction) & 7];
    }
}
