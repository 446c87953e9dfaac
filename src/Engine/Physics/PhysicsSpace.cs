using System.Numerics;
using System.Runtime.InteropServices;

namespace Sulvaret.Engine.Physics;

/// <summary>
/// Moves bodies and finds contacts by sweeping moving spheres against every other shape, so that a ball cannot tunnel
/// through a bat or stump at any speed. Each sweep reports its contacts in the order they happen.
/// </summary>
/// <remarks>One shape in every contact must be a sphere on a <see cref="Body"/>; two boxes never collide.</remarks>
public sealed class PhysicsSpace
{
    /// <summary>Shapes closer than this, in metres, count as touching.</summary>
    private const float Slack = 0.0005f;

    /// <summary>Below this impact speed (m/s), a body comes to rest instead of jittering.</summary>
    private const float SlowestBounce = 0.2f;

    // Iteration limits for sweeps and rays. Each iteration advances by the remaining gap.
    private const int MostSweepSteps = 64;
    private const int MostRaySteps = 96;

    /// <summary>The maximum number of direction changes followed within one step.</summary>
    private const int MostTurns = 4;

    private readonly List<Body> bodies = [];
    private readonly List<Collider> colliders = [];

    /// <summary>Only ever holds a few pairs, so a linear search beats a hash lookup.</summary>
    private readonly List<(SphereCollider Sphere, Collider Other)> touching = [];
    private readonly List<Meeting> meetings = [];

    /// <summary>Applies to all bodies. The game changes it during play.</summary>
    public Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    internal void Add(Body body) => bodies.Add(body);

    internal void Remove(Body body) => bodies.Remove(body);

    internal void Add(Collider collider) => colliders.Add(collider);

    internal void Remove(Collider collider)
    {
        colliders.Remove(collider);
        // If the collider is re-enabled while still overlapping, that counts as a new contact.
        touching.RemoveAll(pair => pair.Sphere == collider || pair.Other == collider);
    }

    internal void Step(float seconds)
    {
        for (var i = 0; i < bodies.Count; i++)
        {
            bodies[i].Move(Gravity, seconds);
        }
        for (var i = 0; i < colliders.Count; i++)
        {
            if (colliders[i] is SphereCollider { Body: not null } sphere)
            {
                Sweep(sphere, seconds);
            }
        }
        foreach (var collider in CollectionsMarshal.AsSpan(colliders))
        {
            collider.Settle();
        }
    }

    /// <summary>
    /// Follows a sphere's path for this step. If a contact redirects its body, the rest of the step follows the new
    /// path.
    /// </summary>
    private void Sweep(SphereCollider sphere, float seconds)
    {
        var from = sphere.LastPose.Position;
        var begin = 0f;
        for (var turn = 0; turn < MostTurns; turn++)
        {
            var to = sphere.CurrentPose.Position;
            FindMeetings(sphere, from, to, begin);
            if (meetings.Count == 0 || !Deliver(sphere, from, to, out var time))
            {
                return;
            }
            begin += (1 - begin) * time;
            from = sphere.CurrentPose.Position;
            sphere.Body!.Transform.Position += sphere.Body.Velocity * ((1 - begin) * seconds);
        }
    }

    private void FindMeetings(SphereCollider sphere, Vector3 from, Vector3 to, float begin)
    {
        meetings.Clear();
        var radius = sphere.WorldRadius;
        // Slightly more than necessary, to allow for rounding.
        var room = radius + Vector3.Distance(from, to) + (2 * Slack);
        // With two moving spheres, only the one added first sweeps, so the contact is reported once.
        var isAddedLater = false;
        foreach (var other in CollectionsMarshal.AsSpan(colliders))
        {
            if (other == sphere)
            {
                isAddedLater = true;
                continue;
            }
            if (other.Body == sphere.Body || (!isAddedLater && other is SphereCollider { Body: not null }))
            {
                continue;
            }
            if (!other.IsFarFrom(from, room) && FindMeeting(radius, from, to, other, begin, out var meeting))
            {
                meetings.Add(meeting);
            }
            else
            {
                Part(sphere, other);
            }
        }
        if (meetings.Count > 1)
        {
            meetings.Sort(static (a, b) => a.Time.CompareTo(b.Time));
        }
    }

    /// <returns>True if they were touching.</returns>
    private bool Part(SphereCollider sphere, Collider other)
    {
        for (var i = 0; i < touching.Count; i++)
        {
            if (touching[i].Other == other && touching[i].Sphere == sphere)
            {
                touching.RemoveAt(i);
                return true;
            }
        }
        return false;
    }

    /// <returns>True if a contact redirected the body, so that it must continue along its new path.</returns>
    private bool Deliver(SphereCollider sphere, Vector3 from, Vector3 to, out float time)
    {
        time = 1;
        var body = sphere.Body!;
        var offset = to - body.Transform.Position;
        for (var i = 0; i < meetings.Count; i++)
        {
            var meeting = meetings[i];
            var other = meeting.Other;
            if (!sphere.IsActiveAndEnabled || !other.IsActiveAndEnabled)
            {
                continue;
            }
            var isTrigger = sphere.IsTrigger || other.IsTrigger;
            var isSolid = !other.IsTrigger && (!sphere.IsTrigger || body.TriggersRestOnSolids);
            var isNew = !Part(sphere, other);
            touching.Add((sphere, other));
            if (!isNew && !isSolid)
            {
                continue;
            }

            var centre = Vector3.Lerp(from, to, meeting.Time);
            var changes = body.ChangeCount;
            body.Transform.Position = centre - offset;
            var atImpact = body.Transform.Position;
            if (isNew)
            {
                var contact = new Contact(sphere, other, meeting.Point, meeting.Normal);
                Tell(contact, isTrigger);
                Tell(contact.Reversed, isTrigger);
            }
            time = meeting.Time;
            if (body.Transform.Position != atImpact)
            {
                return false;
            }
            if (body.ChangeCount != changes)
            {
                // Contacts further along the old path no longer happen.
                return !body.IsKinematic;
            }
            if (isSolid && !body.IsKinematic && Bounce(body, other, meeting))
            {
                return true;
            }
            body.Transform.Position = to - offset;
        }
        return false;
    }

    private static bool Bounce(Body body, Collider other, in Meeting meeting)
    {
        var inward = Vector3.Dot(body.Velocity, meeting.Normal);
        if (inward >= 0)
        {
            return false;
        }
        var bounciness = inward > -SlowestBounce ? 0 : other.Bounciness;
        body.Velocity -= meeting.Normal * inward * (1 + bounciness);
        body.Transform.Position += meeting.Normal * MathF.Max(0, Slack - meeting.Gap);
        return true;
    }

    private static void Tell(in Contact contact, bool isTrigger)
    {
        var receiver = contact.Own.Object;
        var carrier = contact.Own.Body?.Object;
        for (var i = 0; i < receiver.Components.Count; i++)
        {
            Tell(receiver.Components[i], contact, isTrigger);
        }
        if (carrier is not null && carrier != receiver)
        {
            for (var i = 0; i < carrier.Components.Count; i++)
            {
                Tell(carrier.Components[i], contact, isTrigger);
            }
        }
    }

    private static void Tell(Scene.Component receiver, in Contact contact, bool isTrigger)
    {
        if (isTrigger)
        {
            receiver.OnTriggerEnter(contact);
        }
        else
        {
            receiver.OnCollisionEnter(contact);
        }
    }

    /// <summary>
    /// Advances along the sweep by the remaining gap, so no step can pass through the shape, however it is rotated.
    /// </summary>
    private static bool FindMeeting(float radius, Vector3 from, Vector3 to, Collider other, float begin, out Meeting meeting)
    {
        meeting = default;
        var otherTo = other.Body is null ? other.LastPose : other.CurrentPose;
        var otherFrom = begin == 0 ? other.LastPose : Pose.Between(other.LastPose, otherTo, begin);
        var travel = ((to - from) - (otherTo.Position - otherFrom.Position)).Length();
        var reach = other.Reach;
        if (Vector3.Distance(from, otherFrom.Position) > radius + reach + travel + Slack)
        {
            return false;
        }

        var turn = other.Body is null ? 0 : 2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(otherFrom.Rotation, otherTo.Rotation)), 0, 1));
        var speed = travel + (turn * reach);
        var time = 0f;
        for (var i = 0; i < MostSweepSteps; i++)
        {
            var pose = Pose.Between(otherFrom, otherTo, time);
            var centre = Vector3.Lerp(from, to, time);
            var gap = other.Distance(pose.ToLocal(centre), out var nearest) - radius;
            if (gap <= Slack)
            {
                var point = pose.ToWorld(nearest);
                var away = centre - point;
                var isInside = gap < -radius;
                var normal = away.LengthSquared() > 1e-10f ? Vector3.Normalize(isInside ? -away : away) : Vector3.UnitY;
                meeting = new Meeting(other, time, point, normal, gap);
                return true;
            }
            if (speed <= 1e-6f)
            {
                return false;
            }
            time += gap / speed;
            if (time > 1)
            {
                return false;
            }
        }
        return false;
    }

    /// <summary>Finds the nearest shape along a ray, among objects whose layer is in the mask.</summary>
    public bool Raycast(Vector3 origin, Vector3 direction, float length, out RayHit hit, int layerMask = -1, bool withTriggers = true)
    {
        hit = default;
        direction = Vector3.Normalize(direction);
        var best = length;
        foreach (var collider in colliders)
        {
            if ((layerMask & (1 << collider.Object.Layer)) == 0 || (collider.IsTrigger && !withTriggers))
            {
                continue;
            }
            var pose = collider.CurrentPose;
            var along = Vector3.Dot(pose.Position - origin, direction);
            var reach = collider.Reach;
            if (along < -reach || along > best + reach
                || Vector3.DistanceSquared(pose.Position, origin + (direction * along)) > reach * reach)
            {
                continue;
            }
            var distance = MathF.Max(0, along - reach);
            for (var i = 0; i < MostRaySteps && distance <= best; i++)
            {
                var at = origin + (direction * distance);
                var gap = collider.Distance(pose.ToLocal(at), out var nearest);
                if (gap <= Slack)
                {
                    best = distance;
                    var point = pose.ToWorld(nearest);
                    var away = at - point;
                    hit = new RayHit(collider, point, away.LengthSquared() > 1e-12f ? Vector3.Normalize(away) : -direction, distance);
                    break;
                }
                distance += gap;
            }
        }
        return hit.Collider is not null;
    }

    private readonly record struct Meeting(Collider Other, float Time, Vector3 Point, Vector3 Normal, float Gap);
}
