using Sulvaret.Engine.Audio;

namespace Sulvaret.Game;

/// <summary>
/// The commentary box: one voice at a time. A moment of the match is asked for by its name; the table of the commentary knows
/// its lines, and they take turns. What is said of the ball in play stands beside this, what is said before the next one in
/// <see cref="BetweenBalls"/>.
/// </summary>
public sealed partial class CommentaryManager : Manager<CommentaryManager>, IFrameStep
{
    // Real seconds that a new line waits for the end of the last one. Then a big moment cuts in, and all else is left unsaid.
    private const float Patience = 0.7f;

    // The clips are all as loud as each other; a big moment is called over a roar.
    private const float CalmVoice = 0.85f;

    private readonly Dictionary<string, int> chosen = [];
    private readonly Dictionary<string, int> lastHeard = [];
    private ClipSequence speech = null!;
    private SpokenLine? current;
    private SpokenLine? next;
    private double nextAt;
    private BallInPlay? ballSpokenOf;
    private readonly HashSet<string> saidOfBall = [];
    private int choices;
    private bool isOn;

    /// <summary>Told of every line as it begins.</summary>
    public event Action<SpokenLine>? Spoke;

    /// <summary>The player's switch; off is silence at once.</summary>
    public bool isCommentaryButtonOn
    {
        get => isOn;
        set
        {
            isOn = value;
            if (!value)
            {
                StopSound();
            }
        }
    }

    public bool IsSpeaking => speech.IsBusy;

    /// <summary>Of the voice at this moment, 0 to 1, for whoever is seen to speak.</summary>
    public float Loudness => speech.Loudness;

    /// <summary>Nothing is being said, nor about to be.</summary>
    private bool IsSilent => next is null && !speech.IsBusy;

    private bool IsHeard => isOn && SoundManager.Instance.isSoundButtonOn;

    private static BallInPlay Ball => GamePlayController.Instance.BallInPlay;

    private static bool IsReplay => ReplayManager.Existing is { isReplay: true };

    /// <summary>Says one of a moment's lines. Nothing is said twice of one ball.</summary>
    public void PlayCommentary(string eventName)
    {
        if (ballSpokenOf != Ball)
        {
            ballSpokenOf = Ball;
            saidOfBall.Clear();
        }
        if (CanSay(eventName) && !saidOfBall.Contains(eventName) && Choose(eventName) is { } line && Ask(eventName, line))
        {
            saidOfBall.Add(eventName);
        }
    }

    /// <summary>Says one line by name.</summary>
    public void PlayCommentaryWithFIleName(string fileName)
    {
        if (CanSay(fileName) && SpeechLine.All.TryGetValue(fileName, out var line))
        {
            Ask(fileName, line);
        }
    }

    /// <summary>Says a line once the commentators have finished what they are saying, unless its moment has passed by then.</summary>
    /// <param name="gap">Real seconds of silence before it.</param>
    public void PlayWhenSilent(string fileName, Func<bool> isStillDue, float gap = 0) =>
        World.Sequences.Start(AwaitSilence(fileName, isStillDue, gap), owner: this);

    /// <summary>Cuts in with one line, and follows it with a second if that is still due.</summary>
    /// <param name="gap">Real seconds between them.</param>
    public void PlayCommentarySequence(string first, string second, float gap, Func<bool> isStillDue)
    {
        StopSound();
        PlayCommentaryWithFIleName(first);
        PlayWhenSilent(second, isStillDue, gap);
    }

    /// <summary>Plays clips one after the other in place of what is being said.</summary>
    public void playAudiosInSequence(params ReadOnlySpan<string> files)
    {
        if (!IsHeard)
        {
            return;
        }
        var clips = new AudioClip?[files.Length];
        for (var i = 0; i < clips.Length; i++)
        {
            clips[i] = Find(files[i]);
        }
        speech.Play(gap: 0, clips);
    }

    public void StopSound()
    {
        next = null;
        isTalking = false;
        speech.Stop();
    }

    public void PauseCommentarySound() => speech.Pause();

    public void ResumeCommentarySound() => speech.Resume();

    void IFrameStep.FrameStep()
    {
        if (speech.IsPaused)
        {
            return;
        }
        GoOnTalking();
        if (next is null || (speech.IsBusy && World.Clock.RealTime < nextAt + Patience))
        {
            return;
        }
        var line = next;
        next = null;
        if (!speech.IsBusy || IsBigger(line, current))
        {
            current = line;
            lastHeard[line.Moment] = ballsSeen;
            speech.Volume = line.Line.Mood < SpeechMood.Excited ? CalmVoice : 1;
            owedMilestone = line.Moment == owedMilestone ? null : owedMilestone;
            speech.Play(gap: 0, Find(line.Line.Name));
            Spoke?.Invoke(line);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        speech = Object.AddComponent<ClipSequence>();
        isOn = Setting.Commentary.IsOn;
    }

    private IEnumerator<Wait> AwaitSilence(string fileName, Func<bool> isStillDue, float gap)
    {
        yield return Wait.Until(() => IsSilent || !isStillDue());
        yield return Wait.RealSeconds(gap);
        if (isStillDue())
        {
            PlayCommentaryWithFIleName(fileName);
        }
    }

    private bool CanSay(string moment) => IsHeard && !GameManager.Instance.IsNets && IsRested(moment);

    /// <summary>The last one that asks in a frame is heard, unless it has less to tell.</summary>
    private bool Ask(string moment, SpeechLine line)
    {
        var asked = new SpokenLine(moment, line);
        var isDropped = (next is not null && next.Line.Mood > line.Mood)
            || (isTalking && line.Mood == SpeechMood.Calm)
            || (speech.IsBusy && speech.TimeLeft > Patience && !IsBigger(asked, current));
        if (isDropped)
        {
            return false;
        }
        isTalking = false;
        (next, nextAt) = (asked, World.Clock.RealTime);
        return true;
    }

    /// <summary>A talk also stops for what is only lively.</summary>
    private static bool IsBigger(SpokenLine line, SpokenLine? than) =>
        than?.Line.Mood is null or < SpeechMood.Excited
        && line.Line.Mood >= (Talks.Contains(than?.Moment) ? SpeechMood.Lively : SpeechMood.Excited);

    /// <summary>The next line of a moment; a replay and a test match have their own where the table has any.</summary>
    private SpeechLine? Choose(string moment)
    {
        var isTest = GameManager.Instance.IsTestMatch;
        ReadOnlySpan<string> sections = IsReplay
            ? isTest ? ["TestReplay", "Replay"] : ["Replay"]
            : isTest ? ["Test", ""] : [""];
        foreach (var section in sections)
        {
            var lines = GameDataReader.Instance.LinesOf(moment, section);
            if (lines.Count > 0)
            {
                return SpeechLine.All[TakeTurn(lines)];
            }
        }
        if (!IsReplay)
        {
            World.Log.Warning("There is no line for {Moment}", moment);
        }
        return null;
    }

    /// <summary>The line that was chosen longest ago, for whatever moment: several moments share lines.</summary>
    private string TakeTurn(IReadOnlyList<string> lines)
    {
        // Another match begins elsewhere in the list, without chance: that belongs to the match.
        var start = World.Preferences.GetInt(LocalPlayers.OwnKey("NumberOfMatches")) * 3;
        var line = Enumerable.Range(start, lines.Count).Select(turn => lines[turn % lines.Count]).MinBy(name => chosen.GetValueOrDefault(name))!;
        chosen[line] = ++choices;
        return line;
    }

    /// <summary>Read anew each time, for all lines together are 13 MB. None for a line that has no clip.</summary>
    private AudioClip? Find(string name)
    {
        var path = "Speech/" + name;
        if (World.Resources.ReadBytes(path) is { } file)
        {
            return AudioClip.FromVorbis(name, file);
        }
        World.Log.Warning("There is no speech {Name}", name);
        return null;
    }
}
