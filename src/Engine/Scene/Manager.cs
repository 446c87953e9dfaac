namespace Sulvaret.Engine.Scene;

/// <summary>
/// A service that is created on first use. It survives scene loads if its <see cref="Component.OnCreated"/> calls the
/// base method; otherwise it is destroyed with its scene and created again when needed.
/// </summary>
public abstract class Manager<T> : Component
    where T : Manager<T>, new()
{
    private static readonly WorldLocal<T> Registered = new();

    public static T Instance
    {
        get
        {
            if (Existing is { } present)
            {
                return present;
            }
            var found = World.Current.Scenes.Find<T>() ?? new SceneObject("[Manager]" + typeof(T).Name).AddComponent<T>();
            Registered.Value = found;
            return found;
        }
    }

    /// <summary>The service if it exists, without creating it.</summary>
    public static T? Existing => Registered.Value is { IsDestroyed: false } present ? present : null;

    public static void DestroyInstance()
    {
        Existing?.Object.Destroy();
        Registered.Value = null;
    }

    protected override void OnCreated()
    {
        var all = World.Scenes.FindAll<T>();
        if (all.Count > 1 && Existing is { } registered)
        {
            World.Log.Warning(
                "Multiple Singletons Found AntiPatern AntiPatern AntiPater!!! :Existing :{Name}New Singleton :{Registered}",
                Name, registered.Object.Name);
            all.Find(one => one != registered)?.Object.Destroy();
            return;
        }
        Registered.Value = (T)this;
        Object.KeepAcrossScenes();
    }
}
