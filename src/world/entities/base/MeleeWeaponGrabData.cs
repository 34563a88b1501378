namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>What a humanoid hands to the melee weapon that it picks up: the player of its clips.</summary>
public sealed record MeleeWeaponGrabData(ClipPlayer AnimationPlayer) : IGrabData;
