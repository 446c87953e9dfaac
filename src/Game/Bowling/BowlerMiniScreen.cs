/*
 * Switches the bowler's picture on and off with this component and points its camera at him,
 * placing the camera once at the start on the side his arm and wicket side call for.
 */
namespace Sulvaret.Game;

/// <summary>The small picture of the bowler that a batting player sees.</summary>
public sealed class BowlerMiniScreen : Component
{
    public SceneObject? cameraBowlerScreen;

    protected override void OnStarted()
    {
        if (cameraBowlerScreen is not { } camera)
        {
            return;
        }
        // The camera stands on the side from which he runs up.
        var isOnLeft = GamePlayController.Instance.m_BowlerController.m_BowlerArmAndSide
            is BowlerController.BowlerArmAndSide.kRightArmOverTheWicket or BowlerController.BowlerArmAndSide.kLeftArmRoundTheWicket;
        var place = camera.Position;
        // Taking the absolute value first makes the result independent of the side the camera was
        // placed on: 3 and -3 both become -3 for the left.
        place.X = isOnLeft ? -MathF.Abs(place.X) : MathF.Abs(place.X);
        camera.Position = place;
        Aim();
    }

    protected override void OnEnabled()
    {
        Aim();
        cameraBowlerScreen?.SetActive(true);
    }

    protected override void OnDisabled() => cameraBowlerScreen?.SetActive(false);

    private void Aim()
    {
        if (cameraBowlerScreen?.GetComponent<CameraLookat>() is { } look && GamePlayController.Existing?.m_BowlerController is { } bowler)
        {
            look.currentTarget = bowler.Transform;
        }
    }
}
