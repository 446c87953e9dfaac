using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>An actor that receives its parts' contacts from their <see cref="CollisionEventListener"/>.</summary>
public interface IChildContactReceiver
{
    void OnTriggerEnterParent(Collider other)
    {
    }

    void OnCollisionEnterParent(Contact contact)
    {
    }
}
