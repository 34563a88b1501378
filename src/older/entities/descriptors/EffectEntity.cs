/// <summary>Describes an effect by its template.</summary>
public sealed class EffectEntity : Asset
{
    public AssetReference EffectPrefab { get; set; }
}
