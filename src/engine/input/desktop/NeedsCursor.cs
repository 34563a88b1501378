namespace Tarnwick.Engine.Input;

/// <summary>On a window, catalogue or tutorial that is worked with the pointer: the cursor is free while it is shown.</summary>
public sealed class NeedsCursor : InputClaim;
