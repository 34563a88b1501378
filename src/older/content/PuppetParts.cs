namespace Tarnwick.Data.Older.Puppets;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>The pieces of a walking puppet, for the template that goes on to make a character of it.</summary>
public sealed record PuppetParts(Puppet Puppet, BalanceBehaviour Balance, FallBehaviour Fall, CharacterMotor Motor)
{
    public MotorControls Controls => Motor.Controls;

    public MotorAnimation Animation => Motor.Animation;

    public RigAnimator Animator => Animation.Animator;

    public Body Body => Motor.Body;

    public CapsuleCollider Capsule => Motor.Capsule;
}
