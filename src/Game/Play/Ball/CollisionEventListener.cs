using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Attached to a hand or other part of an actor; forwards its contacts to the actor.</summary>
public sealed class CollisionEventListener : Component
{
    public override void OnTriggerEnter(Contact contact) =>
        Object.TellUpwards<IChildContactReceiver>(receiver => receiver.OnTriggerEnterParent(contact.Other));

    public override void OnCollisionEnter(Contact contact) =>
        Object.TellUpwards<IChildContactReceiver>(receiver => receiver.OnCollisionEnterParent(contact));
}
