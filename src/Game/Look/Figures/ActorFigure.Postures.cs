namespace Sulvaret.Game;

/// <summary>The posture for the current state, before transitions and hand reaches are added.</summary>
public sealed partial class ActorFigure
{
    /// <summary>Samples the unblended motion the given number of seconds ahead.</summary>
    private void ReadSource(float ahead, Span<float> into)
    {
        if (isWalking)
        {
            gait.Write(into, motion.CarriesBat ? -topHand : 0);
            into[Channels.Chest] += twist;
            MixLayer(ahead, into);
            Habit?.AddToWalk(into);
            return;
        }
        var clip = animator.State.Clip;
        var time = animator.StateTime + (ahead * animator.Speed * animator.State.Speed);
        var habit = clip.Loops && motion.Hit is null ? Habit : null;
        time += (habit?.Phase ?? 0) * clip.Length;
        if (clip.Loops && clip.Length > 0)
        {
            time %= clip.Length;
        }
        motion.Read(time, into, BattingTracks.ReachOf(animator));
        if (animator.IsMirrored)
        {
            Channels.Mirror(into);
        }
        habit?.AddToStance(into);
        into[Channels.LeftHand + 1] *= HandsHigher;
        into[Channels.RightHand + 1] *= HandsHigher;
        Span<float> feet = stackalloc float[Channels.LeftArm];
        into[..Channels.LeftArm].CopyTo(feet);
        var start = OriginOf(place, heading);
        Channels.Place(into, start.X, start.Z, heading);
        if (StepsRound)
        {
            footing.Place(feet, into);
        }
    }

    /// <summary>Never during a shot, when the drawn pads must match their colliders.</summary>
    private bool StepsRound => motion is not { Hit: not null, Clip.HasBat: true };

    /// <summary>The position and heading that the feet should settle to, given the object's current transform.</summary>
    private (Vector3 Place, float Heading) FindFooting()
    {
        var facing = Turn.Heading(Transform.Forward);
        return (OriginOf(objectPlace, facing), facing);
    }

    /// <summary>Subtracts the root motion so far to find where the clip started.</summary>
    private Vector3 OriginOf(Vector3 at, float facing)
    {
        var clip = animator.State.Clip;
        var travelled = animator.AppliesRootMotion && clip.Length > 0 ? clip.RootAt(animator.StateTime / clip.Length) : Vector3.Zero;
        if (animator.IsMirrored)
        {
            travelled.X = -travelled.X;
        }
        return at - Vector3.Transform(travelled, Frame.About(Vector3.UnitY, facing));
    }

    /// <summary>Blends the layer's channels over the gait: around the take, or for the whole state if there is no take.</summary>
    private void MixLayer(float ahead, Span<float> into)
    {
        if (motion.Layer is not { } layer)
        {
            return;
        }
        var time = animator.StateTime + ahead;
        var length = animator.State.Clip.Length;
        var share = motion.Hit is not { } hit
            ? Ease.Smooth(0, 0.4f, time) * Ease.Smooth(length, length - 0.5f, time)
            : time < hit ? (hasHandsUp ? 1 : Ease.Smooth(hit - 0.38f, hit, time))
            // Straighten up while moving into the next motion, rather than pausing with the ball.
            : Ease.Smooth(length * 0.85f, hit + motion.Stay, time);
        Mix(layer, motion.Hit is null && layer.Length > 0 ? time % layer.Length : 0, share, into);
        if (motion is { Holding: { } holding, Hit: { } taken })
        {
            Mix(holding, time - taken, Ease.Smooth(taken + 0.05f, taken + 0.45f, time), into);
        }
    }

    /// <summary>Blends in a clip's posture, except for its position and heading.</summary>
    private void Mix(MotionClip clip, float time, float share, Span<float> into)
    {
        if (share <= 0)
        {
            return;
        }
        Span<float> over = stackalloc float[Channels.Count];
        clip.Read(time, over);
        if (animator.IsMirrored)
        {
            Channels.Mirror(over);
        }
        Channels.Place(over, place.X, place.Z, heading);
        for (var i = 0; i < Channels.Count; i++)
        {
            var isPlace = i is Channels.Pelvis or (Channels.Pelvis + 2) or (Channels.Pelvis + 3);
            if (!isPlace && clip.Names(i))
            {
                var target = Channels.IsAngle(i) ? Ease.Near(over[i], into[i]) : over[i];
                into[i] += (target - into[i]) * share;
            }
        }
    }

    /// <summary>The eyes snap to a new target and the head follows. A target within the figure's own reach is ignored.</summary>
    private void Look(float seconds)
    {
        sees = new Vector3(posture[Channels.Look], posture[Channels.Look + 1], posture[Channels.Look + 2]);
        var eyes = new Vector3(posture[Channels.Pelvis], 1.6f, posture[Channels.Pelvis + 2]);
        if (!motion.IsAbsorbed && Gaze?.Invoke() is { } seen && Vector3.Distance(seen, eyes) > OwnReach)
        {
            sees = seen;
        }
        looksAt = seconds > 0 ? Vector3.Lerp(sees, looksAt, MathF.Exp(-seconds * HeadSpeed)) : sees;
        (posture[Channels.Look], posture[Channels.Look + 1], posture[Channels.Look + 2]) = (looksAt.X, looksAt.Y, looksAt.Z);
    }
}
