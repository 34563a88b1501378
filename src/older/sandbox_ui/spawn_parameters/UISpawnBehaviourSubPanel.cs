/// <summary>Whether new characters are calm or angry.</summary>
public sealed class UISpawnBehaviourSubPanel : SpawnChoiceSubPanel<SpawnBehaviour>
{
    protected override SpawnBehaviour Value { get => Parameters.SpawnBehaviour; set => Parameters.SpawnBehaviour = value; }
}
