namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Demos.BikeKit;
using Tarnwick.Data.People;
using Wendleby;

/// <summary>The same bike without the game's entity, for the kit's scene: it reads the keys once chosen, and has its own rider.</summary>
internal sealed class KitMotorbikeBuilder(string name, MotorbikeDesign design) : MotorbikeBuilder(name, design)
{
    /// <summary>The tag of the triggers that throw a rider.</summary>
    public const string CrashTag = "Crash";

    /// <param name="figure">Who rides it.</param>
    /// <param name="addPedals">Adds a bicycle's crank, and returns the pedals.</param>
    public SceneObject BuildForKit(Mannequin figure, Func<SceneObject, SceneObject[]>? addPedals = null)
    {
        AddFrame();
        SceneObject fork = AddFork();
        _root.Add(new Input_Manager { combineLeanAndSteering = true, inputSmoothingTime = 0.25f, SelfInputEnabled = false });
        _root.Add(Kit(fork));
        AddBalance();
        AddNitrous();
        AddSkids();
        _root.Add<NitrousKey>();
        _root.Require<CrashController>().crashTag = [CrashTag];
        _root.SetLayerOfTree(Layers.PhysicalObject);

        SceneObject rider = Riders.Seat(_root, Design.Seating with { Held = fork.Transform }, figure, addPedals?.Invoke(_root));
        rider.Add(new PlayerLeaning { maxLeanForward = 0.12f, maxLeanBack = -0.07f, maxLeanSide = 0.08f });
        Riders.AddRagdoll(rider);
        string ownTag = rider.GetInChildren<TriggerToCollider>()!.dontCollideWithTag;
        _root.Transform.Tree().ForEach(node => node.SceneObject.Tag = ownTag);
        return _root;
    }
}
