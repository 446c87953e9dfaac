namespace Sulvaret.Engine.Scene;

/// <summary>
/// Like <see cref="Manager{T}"/>, except that a duplicate destroys itself silently and there is no way to drop the
/// instance.
/// </summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private static readonly WorldLocal<T> Registered = new();

    public static T Instance
    {
        get
        {
            if (Registered.Value is { IsDestroyed: false } present)
            {
                return present;
            }
            var found = World.Current.Scenes.Find<T>() ?? new SceneObject(typeof(T).Name).AddComponent<T>();
            Registered.Value = found;
            return found;
        }
    }

    protected override void OnCreated()
    {
        if (Registered.Value is { IsDestroyed: false } present && present != this)
        {
            Object.Destroy();
            return;
        }
        Registered.Value = (T)this;
        Object.KeepAcrossScenes();
    }
}
