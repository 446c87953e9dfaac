namespace Sulvaret.Game;

/// <summary>Builds the bowler, the places he runs up from and releases at, and the computer's grid on the pitch.</summary>
public static class BowlerRig
{
    // Where a right-armer over the wicket lets the ball go.
    private static readonly Vector3 Release = new(-0.62f, 2.1f, -8.6f);

    public static BowlerController Build(SceneObject parent)
    {
        var root = new SceneObject("BowlerController", parent);
        var motions = ActorMotions.Bowler(root.World.Resources);
        var man = FieldingRig.BuildMan(root, "Bowler", motions);
        _ = new SceneObject("Fielder_Bowler", new SceneObject("player", new SceneObject("model01", man)));
        var camera = new SceneObject("GoProRig", man);
        camera.Transform.LocalPosition = new Vector3(0, 1.6f, 0.15f);

        var points = new SceneObject("SpawnPoints", root);
        foreach (var place in Enum.GetValues<BowlerController.ReferencePosition>().Where(place => place >= 0))
        {
            FieldingRig.AddPoint(points, place.ToString(), Find(place, motions));
        }

        var bowler = new BowlerController { GoProRig = camera.Transform };
        FieldingRig.Equip(bowler, man, motions, hasTouch: true);
        return man.AddComponent(bowler);
    }

    /// <summary>The cells of the pitch at which the computer aims.</summary>
    public static VirtualGridOverlay BuildPitchGrid(SceneObject parent)
    {
        var grid = new SceneObject("_BowlerAIGridOverlay", parent).AddComponent<VirtualGridOverlay>();
        GridLayout.Pitch.Lay(grid);
        return grid;
    }

    private static Vector3 Find(BowlerController.ReferencePosition place, ActorMotions motions)
    {
        var name = place.ToString();
        if (name.EndsWith("_PositionAroundStump", StringComparison.Ordinal))
        {
            return FieldingRig.Beside(-GroundPlan.Stumps, name);
        }
        // Over the wicket left-armers mirror right-armers; round it the body crosses the stumps and the arm does not.
        var state = name.Split('_')[1] switch
        {
            "Fast" => "FastBowler",
            "OffSpin" => "OffSpinner",
            "LegSpin" => "LegSpinner",
            _ => "MediumPacer",
        };
        var (start, hand) = FindStart(motions, state);
        return name.Split('_') switch
        {
            [_, _] => start,
            [.., "RO"] => Release,
            [.., "LO"] => Release with { X = -Release.X },
            [.., "RR"] => Release with { X = hand - start.X },
            _ => Release with { X = start.X - hand },
        };
    }

    /// <summary>Where a run-up begins so that its hand is at the release point when the ball leaves it.</summary>
    /// <returns>The place, and how far to his right the hand is then.</returns>
    private static (Vector3 Start, float Hand) FindStart(ActorMotions motions, string state)
    {
        var runUp = motions.Controller.Find(state)!;
        var time = BowlerController.ReleaseTimeOf(state);
        var hand = motions.TrackOf(runUp).At(PoseTrack.Part.RightPalm, time, isMirrored: false).Position;
        var run = runUp.Clip.RootAt(time / runUp.Clip.Length);
        return (new Vector3(Release.X - hand.X - run.X, 0, Release.Z - hand.Z - run.Z), hand.X);
    }
}
