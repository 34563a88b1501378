/// <summary>Which side a new character or creature is on, and whom it looks out for.</summary>
/// <param name="Calm">It notices no targets at all.</param>
public sealed record CharacterParameters(
    List<TargetTag> AllowedDetectTags, List<TargetTag> ExceptedTags, List<TargetTag> TargetTags, bool Calm);
