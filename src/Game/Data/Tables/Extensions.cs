using static Sulvaret.Game.BatsmanAnimationData;

namespace Sulvaret.Game;

public static class Extensions
{
    /// <summary>Maps a shot to its row in the shot table. All styles of a shot share the Radical row.</summary>
    public static AnimationIndex GetBalancedEquivalentIndex(this AnimationIndex animationIndex) => animationIndex switch
    {
        >= 0 and < (AnimationIndex)(4 * KindsInStyle) =>
            AnimationIndex.kAdvancedOffDrive_Radical + ((int)animationIndex % KindsInStyle),
        AnimationIndex.kLoftedCoverDrive_Brute_v2 => AnimationIndex.kLoftedCoverDrive_Radical,
        _ => animationIndex,
    };

    public static void DisableAllChildren(this Transform parent, bool includeSelf) => SetChildren(parent, includeSelf, false);

    public static void EnableAllChildren(this Transform parent, bool includeSelf) => SetChildren(parent, includeSelf, true);

    private static void SetChildren(Transform parent, bool includeSelf, bool isActive)
    {
        if (includeSelf)
        {
            parent.Object.SetActive(isActive);
        }
        foreach (var child in parent.Children)
        {
            child.Object.SetActive(isActive);
        }
    }

    /// <summary>Finds the first object with this name, searching the object itself and then its descendants.</summary>
    public static Transform? GetChild(this Transform callingObject, string childName) =>
        callingObject.Object.Name == childName ? callingObject : callingObject.Object.FindDescendant(childName)?.Transform;

    public static T[] GetComponentsRecursively<T>(this Transform transform, bool includeInActive)
        where T : class
    {
        var found = new List<T>();
        Collect(transform, includeInActive, found, firstOnly: false);
        return [.. found];
    }

    /// <summary>Returns at most one component per object.</summary>
    public static T[] GetComponentsRecursively<T>(this SceneObject sceneObject, bool includeInActive)
        where T : class
    {
        var found = new List<T>();
        Collect(sceneObject.Transform, includeInActive, found, firstOnly: true);
        return [.. found];
    }

    public static T? GetComponentRecursively<T>(this Transform transform, bool includeInActive)
        where T : class => transform.GetComponentsRecursively<T>(includeInActive).FirstOrDefault();

    public static T? GetComponentRecursively<T>(this SceneObject sceneObject, bool includeInActive)
        where T : class => sceneObject.Transform.GetComponentRecursively<T>(includeInActive);

    /// <summary>Searches the whole scene, whichever object it is called on.</summary>
    public static T[] GetComponentInScene<T>(this SceneObject sceneObject)
        where T : class => [.. sceneObject.World.Scenes.Roots.SelectMany(root => root.GetComponentsRecursively<T>(includeInActive: false))];

    /// <summary>Calls a method every frame while the component is enabled, until it is destroyed.</summary>
    public static IEnumerator<Wait> _EmulateUpdate(Action func, Component scr)
    {
        yield return Wait.Step;
        while (!scr.IsDestroyed)
        {
            if (scr.IsActiveAndEnabled)
            {
                func();
            }
            yield return Wait.Step;
        }
    }

    public static bool HasFlag(this AdUnitType callingObject, AdUnitType param) => (callingObject & param) == param;

    public static string ToString(this AdUnitType callingObject, bool isFlag) =>
        isFlag
            ? string.Concat(Enum.GetValues<AdUnitType>().Skip(1).Where(unit => callingObject.HasFlag(unit)).Select(unit => unit + "|"))
            : callingObject.ToString();

    private static void Collect<T>(Transform at, bool includeInActive, List<T> found, bool firstOnly)
        where T : class
    {
        foreach (var component in at.Object.Components)
        {
            if (component is T match)
            {
                found.Add(match);
                if (firstOnly)
                {
                    break;
                }
            }
        }
        foreach (var child in at.Children)
        {
            if (includeInActive || child.Object.IsActiveSelf)
            {
                Collect(child, includeInActive, found, firstOnly);
            }
        }
    }
}
