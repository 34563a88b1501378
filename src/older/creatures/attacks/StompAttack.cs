/*
 * Strikes around the foot when the stomp event arrives. HurtAround deals the slight damage and
 * returns each body once; the loop then decides who is thrown, torn or knocked loose, and the
 * effect and sound follow even if nobody was hit.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A stamp of the foot. It hardly hurts, but throws people and things, and tears apart whoever is right under it.</summary>
public sealed class StompAttack : AreaAttack
{
    public const string Event = "ID_STOMP";

    private const float Harm = 1f;
    private const float TearDistance = 1.5f;

    [Authored] internal Transform _foot = null!;
    [Authored] internal ParticleEmitter _stompEffect = null!;
    [Authored] internal ForceParameters _stompForce = null!;

    protected override string EventName => Event;

    protected override void Attack()
    {
        Vector3 centre = _foot.Position;
        foreach (Body body in HurtAround(centre, Harm))
        {
            // A person is thrown by the pelvis alone, and other body parts are only knocked loose.
            // A body with no HumanBodyPart counts as a thing and is thrown whole.
            if (IsPelvis(body))
            {
                Throw(body, centre, _stompForce);
                TearApartWithin(TearDistance, body, centre);
            }
            else if (body.Get<HumanBodyPart>() is null)
            {
                Throw(body, centre, _stompForce);
            }

            KnockLoose(body, centre);
        }

        _stompEffect.Transform.Position = centre;
        // Stopping first lets the effect start over when the last stamp's is still playing.
        _stompEffect.Stop();
        _stompEffect.Play();
        _source.PlayOnce(_attackClip);
    }
}
