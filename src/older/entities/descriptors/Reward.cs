using Game.Older;

/// <summary>An entity that finishing a mission grants.</summary>
public sealed class Reward : Asset
{
    public int ID { get; set; }

    public ResourceEntity? ResourceEntity { get; set; }

    public bool Completed { get; set; }

    public string Condition { get; set; } = "";

    public void SetStatus(bool completed) => Completed = completed;
}
