namespace _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;

/// <summary>Ends an upload because of the name that the player typed. The message is meant for the player.</summary>
public sealed class RefusedNameException(string typed)
    : Exception(string.IsNullOrWhiteSpace(typed) ? "Give it a name." : $"\"{typed}\" cannot be used as a name.");
