using Sulvaret.Engine.Physics;

namespace Sulvaret.Game;

/// <summary>Sits on a hand or another part of an actor and passes its contacts up to him.</summary>
public sealed class CollisionEventListener : Component
{
    public override void OnTriggerEnter(Contact contact) =>
        Object.TellUpwards<IChildContactReceiver>(receiver => receiver.OnTriggerEnterParent(contact.Other));

    public override void OnCollisionEnter(Contact contact) =>
        Object.TellUpwards<IChildContactReceiver>(receiver => receiver.OnCollisionEnterParent(contact));
}
