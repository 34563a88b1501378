namespace Tarnwick.Engine.Physics;

/// <summary>A set of the hooks through which the simulation reports to components.</summary>
[Flags]
internal enum ContactHooks
{
    None = 0,
    ContactBegins = 1,
    InContact = 2,
    ContactEnds = 4,
    TriggerEntered = 8,
    InTrigger = 16,
    TriggerLeft = 32,
    Contacts = ContactBegins | InContact | ContactEnds,
    Triggers = TriggerEntered | InTrigger | TriggerLeft,
}
