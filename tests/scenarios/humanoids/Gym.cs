/*
 * Gives the humanoid scenarios an engine, a yard and people who are ready to act. Person adds
 * somebody and waits until they are initialized, Steer and Halt drive their movement directly
 * without keys, and Picture photographs them. The Gym owns the engine, so it has to be disposed
 * when a scenario ends.
 */
namespace Tarnwick.Scenarios.Humanoids;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Scenarios.Ragdolls;

/// <summary>A bare floor with people on it who are steered directly, as a controller or a graph would steer them.</summary>
internal sealed class Gym : IDisposable
{
    public static readonly PersonOptions Plain = new(Mannequin.Plain);

    public static readonly PersonOptions Hero = new(new Mannequin(
        new PersonLook { Physique = Physique.Strong, Top = Palette.Teal, Trousers = Palette.Charcoal, Expression = Expression.Stern }))
    {
        IsSuperHuman = true,
    };

    public static readonly Vector3 FromTheSide = new(4.5f, 0.8f, 1.2f);

    public Gym(Seed seed = default)
    {
        Engine = TestEngine.Start(seed: seed);
        Yard = new RagdollYard();
    }

    public TestEngine Engine { get; }

    public RagdollYard Yard { get; }

    public Humanoid Person(Vector3 position = default, float yaw = 0f, PersonOptions? options = null)
    {
        SceneObject template = Template.Build(() => PersonTemplate.Build(options ?? Plain));
        Humanoid person = template.Instantiate(position, Quaternion.FromAngles(0f, yaw, 0f)).Require<Humanoid>();
        // Runs the engine, so time also passes for people who are already there and for whatever
        // they are doing.
        Engine.RunUntil(() => person.IsInitialized);
        return person;
    }

    /// <summary>Holds the stick towards a heading, with a level camera that looks the same way unless a pitch is given.</summary>
    public void Steer(Humanoid person, float seconds, float yaw = 0f, float pitch = 0f, Action? eachFrame = null)
    {
        for (float time = 0f; time < seconds; time += Engine.FrameLength)
        {
            var view = Quaternion.FromAngles(pitch, yaw, 0f);
            // Set again on each frame, because the target has to stay 15 m ahead of someone who is
            // moving.
            person.Movement.MoveTarget.SetPose(person.Transform.Position + view * Vector3.Forward * 15f, view);
            // The sideways part turns the person in proportion to what is left of the turn: facing
            // 0 with a yaw of 45 wanted gives 0.5, and 0 once they are there.
            person.Movement.Move(new Vector2(Maths.DeltaAngle(person.Transform.Forward.Yaw, yaw) / 90f, 1f));
            Engine.RunFrames();
            eachFrame?.Invoke();
        }
    }

    public void Halt(Humanoid person, float seconds = 0.6f)
    {
        person.Movement.Stop(immediate: false);
        Engine.Run(seconds);
    }

    public void Picture(string name, Humanoid person, Vector3? offset = null)
    {
        Vector3 hips = person.RagdollAnimator.Anchor.Source.Position;
        // The offset grows with the person's scale, so that small and large people fill the
        // picture alike.
        Yard.Look(hips + (offset ?? FromTheSide) * person.Scale, hips + Vector3.Up * 0.1f);
        Engine.Picture(name);
    }

    public void Dispose() => Engine.Dispose();
}
