namespace Tarnwick.Engine;

using System.Reflection;
using Tarnwick.Engine.Physics;

/// <content>
/// The hooks of the simulation. They run after a step, once for each pair of colliders, on the components of the collider's object
/// and of its body's, whether those are enabled or not. A pair whose collider is switched off or destroyed ends without a word.
/// </content>
public abstract partial class Component
{
    private static readonly Dictionary<Type, ContactHooks> ContactHooksByType = [];

    private ContactHooks? _contactHooks;

    /// <summary>The contact hooks that this component's class overrides.</summary>
    internal ContactHooks ContactHooks => _contactHooks ??= ContactHooksOf(GetType());

    internal void Report(ContactHooks hook, in Contact contact)
    {
        try
        {
            switch (hook)
            {
                case ContactHooks.ContactBegins: WhenContactBegins(contact); break;
                case ContactHooks.InContact: WhileInContact(contact); break;
                case ContactHooks.ContactEnds: WhenContactEnds(contact); break;
                case ContactHooks.TriggerEntered: WhenTriggerEntered(contact.Collider); break;
                case ContactHooks.InTrigger: WhileInTrigger(contact.Collider); break;
                case ContactHooks.TriggerLeft: WhenTriggerLeft(contact.Collider); break;
            }
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{this} failed in its {hook} hook");
        }
    }

    protected virtual void WhenContactBegins(Contact contact)
    {
    }

    /// <summary>Runs in each later step of a contact, until its bodies fall asleep.</summary>
    protected virtual void WhileInContact(Contact contact)
    {
    }

    protected virtual void WhenContactEnds(Contact contact)
    {
    }

    /// <summary>Runs on both sides when a trigger and another collider come to overlap. At least one of them needs a body.</summary>
    protected virtual void WhenTriggerEntered(Collider other)
    {
    }

    /// <summary>Runs in each later step of an overlap.</summary>
    protected virtual void WhileInTrigger(Collider other)
    {
    }

    protected virtual void WhenTriggerLeft(Collider other)
    {
    }

    private static ContactHooks ContactHooksOf(Type type)
    {
        if (ContactHooksByType.TryGetValue(type, out ContactHooks known))
            return known;

        ContactHooks IfOverridden<T>(string name, ContactHooks hook) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, [typeof(T)])?.DeclaringType == typeof(Component)
                ? ContactHooks.None
                : hook;

        return ContactHooksByType[type] = IfOverridden<Contact>(nameof(WhenContactBegins), ContactHooks.ContactBegins)
            | IfOverridden<Contact>(nameof(WhileInContact), ContactHooks.InContact)
            | IfOverridden<Contact>(nameof(WhenContactEnds), ContactHooks.ContactEnds)
            | IfOverridden<Collider>(nameof(WhenTriggerEntered), ContactHooks.TriggerEntered)
            | IfOverridden<Collider>(nameof(WhileInTrigger), ContactHooks.InTrigger)
            | IfOverridden<Collider>(nameof(WhenTriggerLeft), ContactHooks.TriggerLeft);
    }
}
