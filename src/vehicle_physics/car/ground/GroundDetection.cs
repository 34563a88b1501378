namespace Kestrow;

/// <summary>Knows the kinds of ground, and which of them the objects of the scene are made of.</summary>
public sealed class GroundDetection : Singleton<GroundDetection>
{
    private const string Absent = "Scene without GroundDetection";

    public GroundType DefaultGroundType = GroundType.Asphalt;
    public List<GroundConfig> Configs = [];

    // Weak, as tyres also roll over things that come and go.
    private readonly System.Runtime.CompilerServices.ConditionalWeakTable<SceneObject, IGroundEntity?> _grounds = [];
    private readonly Dictionary<GroundType, GroundConfig> _configs = [];

    /// <summary>Gives the scene its ground detection if it has none yet.</summary>
    public static GroundConfig GetDefaultGroundConfig
    {
        get
        {
            if (Instance is { } existing)
                return existing.DefaultGroundConfig;

            GroundDetection created = B.ResourcesSettings.DefaultGroundDetection.Instantiate();
            Log.Info("GroundDetection has been created");
            return created.DefaultGroundConfig;
        }
    }

    public GroundConfig DefaultGroundConfig { get; private set; } = new();

    public static GroundConfig GetGroundConfig(GroundType type)
    {
        if (Instance is { } detection)
            return detection._configs.GetValueOrDefault(type, detection.DefaultGroundConfig);

        Log.Error(Absent);
        return new GroundConfig();
    }

    public static IGroundEntity? GetGroundEntity(SceneObject ground)
    {
        if (Instance is { } detection)
            return detection._grounds.GetValue(ground, static owner => owner.Get<IGroundEntity>());

        Log.Error(Absent);
        return null;
    }

    protected override void AwakeSingleton()
    {
        foreach (GroundConfig config in Configs)
        {
            if (!_configs.TryAdd(config.GroundType, config))
                Log.Error("Has duplicate type configs");
        }

        DefaultGroundConfig = GetGroundConfig(DefaultGroundType);
    }
}
