using System.Text;
using Sulvaret.Engine.Animation;
using Sulvaret.Engine.Resources;
using static Sulvaret.Game.CutScenesController;

namespace Sulvaret.MonkeyTool;

/// <summary>Records what a session shows and says, so that anything play never reaches can be listed.</summary>
internal sealed class Coverage
{
    private readonly Sight sight;
    private readonly Tally tally;
    private readonly Dictionary<Sighting, string?> showing = [];

    public Coverage(Sight sight, Tally tally)
    {
        (this.sight, this.tally) = (sight, tally);
        CommentaryManager.Instance.Spoke += line => tally.Count(Sighting.Commentary, MomentOf(line));
    }

    public static string Report(Tally tally, IResourceStore resources)
    {
        using var world = GameWorld.Create(new WorldOptions { Resources = resources });
        using var entered = world.Enter();
        var cameras = MatchCameras.Build(new SceneObject("Match")).Object.GetComponentsBelow<ReplayCamType>();
        var text = new StringBuilder();
        List("Events", Sighting.Event, []);
        List("Screens", Sighting.Screen, GameWorld.Screens.Select(static row => row.Name));
        List("Cut-scenes", Sighting.CutScene, Enum.GetValues<CutSceneID>().Where(static scene => scene != CutSceneID.kNone).Select(NameOf));
        List("Cameras", Sighting.Camera, cameras.Select(static camera => camera.type.ToString()));
        List("Commentary moments", Sighting.Commentary, GameDataReader.Instance.m_CommentaryData.Select(static row => row.EventName));
        List("Speech clips", Sighting.SpeechClip, SpeechLine.All.Keys, listsReached: false);
        List("Auctioneer's gestures", Sighting.Gesture, AuctioneersStates());
        List("Buttons", Sighting.PressedButton, tally.Counts(Sighting.Button).Keys, listsReached: false);
        return text.ToString();

        void List(string title, Sighting kind, IEnumerable<string> all, bool listsReached = true)
        {
            var reached = tally.Counts(kind);
            text.AppendLine($"== {title}");
            if (listsReached)
            {
                text.AppendLine($"Reached: {string.Join(", ", reached.Select(static one => $"{one.Key} x{one.Value}"))}");
            }
            if (all.Except(reached.Keys).ToList() is { Count: > 0 } missed)
            {
                text.AppendLine($"NEVER REACHED ({missed.Count}): {string.Join(", ", missed)}");
            }
        }
    }

    public void AfterFrame()
    {
        var match = GamePlayController.Existing;
        var scene = match?.m_CutScenesController?.InSight ?? CutSceneID.kNone;
        Note(Sighting.CutScene, scene == CutSceneID.kNone ? null : NameOf(scene));
        Note(Sighting.Camera, match?.m_ReplayCameraController is { currentCamera.IsActiveInHierarchy: true } cameras ? cameras.currentCamType.ToString() : null);
        Note(Sighting.Gesture, sight.Auction?.Hall.Galvor.GetComponent<Animator>()!.State.Name);
        Note(Sighting.Screen, sight.Screens.Top?.Name);
    }

    /// <summary>A line that was asked for by name counts for the last moment that lists it: the table files such lines at its end.</summary>
    private static string MomentOf(SpokenLine spoken) => spoken.Moment != spoken.Line.Name ? spoken.Moment
        : GameDataReader.Instance.m_CommentaryData.LastOrDefault(row => row.FileName == spoken.Line.Name)?.EventName ?? spoken.Moment;

    private static string NameOf(CutSceneID scene) => $"{(int)scene:00} {scene}";

    private static IEnumerable<string> AuctioneersStates() =>
        HallMen.Auctioneer(new SceneObject("Hall")).RequireComponent<Animator>().Controller.States.Select(static state => state.Name);

    private void Note(Sighting kind, string? what)
    {
        if (what is not null && what != showing.GetValueOrDefault(kind))
        {
            tally.Count(kind, what);
        }
        showing[kind] = what;
    }
}
