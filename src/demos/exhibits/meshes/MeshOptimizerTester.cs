using Tarnwick.Toolkit.Simplifying;

/// <summary>Sweeps the quality of the meshes under it down and up again, to show what simplifying does to them.</summary>
public sealed class MeshOptimizerTester : Component
{
    /// <summary>By how many percent the quality moves before the meshes follow.</summary>
    public float QualityUpdateThreshold;

    /// <summary>In percent a second.</summary>
    public float QualityPingPongSpeed;

    private ReducibleMesh[] _meshes = [];

    public float Quality { get; private set; }

    public float QualityVelocity { get; private set; }

    public float ReportedQuality { get; private set; }

    public int FaceNumber { get; private set; }

    protected override void WhenStarted()
    {
        _meshes = MeshOptimizer.GetAllMeshesAndPrepare(new MeshOptimizerOptimizeArgs(SceneObject));
        (Quality, QualityVelocity) = (MeshOptimizer.FullQuality, -QualityPingPongSpeed);
        Report();
    }

    protected override void EachPhysicsStep()
    {
        Quality = Math.Clamp(Quality + QualityVelocity * Clock.Step, 0f, MeshOptimizer.FullQuality);
        bool hasTurned = Quality is 0f or MeshOptimizer.FullQuality;
        if (hasTurned)
            QualityVelocity = -QualityVelocity;
        if (hasTurned || MathF.Abs(Quality - ReportedQuality) > QualityUpdateThreshold)
            Report();
    }

    private void Report()
    {
        (ReportedQuality, FaceNumber) = (Quality, MeshOptimizer.Optimize(_meshes, Quality));
        Log.Info($"Quality: {ReportedQuality}.");
    }
}
