/*
 * Lets the player drive a walking creature and aim its blows. Pressing attack only sets a flag;
 * each frame Steer turns the body towards the view and strikes once it faces there. The shared
 * base stops the creature's graph on takeover, steers by the stick, and plays the graph again on
 * hand-back.
 */
namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Sensors;

/// <summary>The player as a walking creature.</summary>
public sealed class CreatureController : SteeredCreatureController<Creature>
{
    private const float AlignedDegrees = 20f;

    /// <summary>The body first turns to where the player looks, as jaws reach only ahead.</summary>
    private bool _isAttacking;

    /// <summary>
    /// Null when the creature has another kind of movement; the turning and the forward-only walk
    /// are then skipped.
    /// </summary>
    private RootMotionMovement? Legs => Entity.Movement as RootMotionMovement;

    protected override void TakeOver()
    {
        OnPerformed(Input.Creature.Attack, () => _isAttacking = true);
        OnPerformed(Input.Creature.Roar, Entity.Taunt);
        OnPerformed(Input.Creature.Jump, Entity.Jump);
        OnPerformed(Input.Creature.Grab, Entity.TryBiterRelease);
        OnPerformed(Input.Creature.Ragdoll, Entity.TryRagdoll);
        base.TakeOver();
    }

    protected override void Steer()
    {
        bool isStriking = Entity.HitAction is { IsPlaying: true };
        Legs?.FaceMoveTargetOverride = _isAttacking || isStriking;
        base.Steer();

        // A runner would circle round its victim for ever, or be past it before the next blow. It also stops short at a foe's bat.
        bool hasStruck = isStriking && Entity.Biter is { GrabIsActive: false } jaws && !jaws.DamageSensor.Detections.All(IsCorpse);
        bool facesView = FacesView();
        // Replaces the move the base has just made: a stick at (0.5, 0.8) walks at (0, 0.8), and
        // (0, -1) stands still.
        if (Legs is { FaceMoveTargetOverride: true })
            Legs.Move(facesView && !hasStruck ? Vector2.UnitY * MathF.Max(Input.Creature.Move.Vector.Y, 0f) : Vector2.Zero);

        // A body without such legs, or one that is down, does not wait to be turned.
        if (_isAttacking && (Legs is null || Entity.RagdollAnimator.IsDown || facesView))
            Attack();
    }

    protected override void HandBack()
    {
        // Cleared before the base plays the graph again, so the creature does not keep the
        // player's way of facing.
        Legs?.FaceMoveTargetOverride = false;
        base.HandBack();
    }

    protected override void PrepareMovement()
    {
        if (Legs is { } legs)
            (legs._movementMode, legs.MovementSpeed) = (MovementMode.Directional, MovementSpeed.Run);
    }

    private void Attack()
    {
        // One press, or several made while still turning, ends in a single blow.
        _isAttacking = false;
        Entity.Hit();
    }

    private static bool IsCorpse(Detection touched) => touched.Object.IfAlive()?.GetInParents<Being>() is { IsLifeless: true };

    private bool FacesView() =>
        MathF.Abs(Maths.DeltaAngle(Entity.AnimationPlayer.Transform.Forward.Yaw, ViewSteering.View.Forward.Yaw)) < AlignedDegrees;
}
