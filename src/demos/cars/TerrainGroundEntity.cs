namespace Kestrow;

/// <summary>The kind of ground that one of a terrain's textures stands for.</summary>
public readonly record struct TerrainGroundConfig(string Caption, byte TextureIndex, GroundType GroundType);

/// <summary>Ground whose kind follows the texture that dominates each cell of a square grid. The grid starts at the object.</summary>
public sealed class TerrainGroundEntity : IGroundEntity
{
    public GroundType DefaultType = GroundType.Asphalt;
    public List<TerrainGroundConfig> GroundConfigs = [];

    [Authored] internal byte[] DominateTextures = [];
    [Authored] internal int CellsPerSide;
    [Authored] internal float StepX;
    [Authored] internal float StepZ;

    private readonly Dictionary<int, GroundType> _typesByTexture = [];
    private Vector3 _terrainPos;

    /// <summary>Fills the grid, when the terrain is made, from the weight of each texture in each cell: [z, x, texture].</summary>
    public void CacheDominantTextures(Vector2 terrainSize, float[,,] weights)
    {
        CellsPerSide = weights.GetLength(0);
        (StepX, StepZ) = (terrainSize.X / CellsPerSide, terrainSize.Y / CellsPerSide);
        DominateTextures = new byte[CellsPerSide * CellsPerSide];
        for (int cell = 0; cell < DominateTextures.Length; cell++)
        {
            (int x, int z) = Math.DivRem(cell, CellsPerSide);
            DominateTextures[cell] = (byte)Enumerable.Range(0, weights.GetLength(2)).MaxBy(texture => weights[z, x, texture]);
        }

        Log.Info("Dominant textures cached");
    }

    public override GroundConfig GetGroundConfig(Vector3 position)
    {
        int x = Maths.FloorToInt((position.X - _terrainPos.X) / StepX);
        int z = Maths.FloorToInt((position.Z - _terrainPos.Z) / StepZ);
        bool isOnGrid = x >= 0 && z >= 0 && x < CellsPerSide && z < CellsPerSide;
        return GroundDetection.GetGroundConfig(
            isOnGrid ? _typesByTexture.GetValueOrDefault(DominateTextures[z + CellsPerSide * x], DefaultType) : DefaultType);
    }

    protected override void WhenCreated()
    {
        _terrainPos = Transform.Position;
        foreach (TerrainGroundConfig config in GroundConfigs)
        {
            if (!_typesByTexture.TryAdd(config.TextureIndex, config.GroundType))
                Log.Error($"[TerrainGroundDetection.GroundConfigs] The value [{config.TextureIndex}] is already in the dictionary");
        }
    }
}
