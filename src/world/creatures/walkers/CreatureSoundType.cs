/// <summary>The sets of clips that make up a creature's voice.</summary>
public enum CreatureSoundType { Appearance, Pain, Death, Regular, Scream }
