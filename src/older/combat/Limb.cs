/// <summary>A body part of an arm or a leg.</summary>
public sealed class Limb : HumanBodyPart;
