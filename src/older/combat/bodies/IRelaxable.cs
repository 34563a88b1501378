/// <summary>How much a hit loosens a body's muscles.</summary>
public sealed record RelaxInfo(float RelaxValue)
{
    public float RelaxValue { get; set; } = RelaxValue;
}

/// <summary>A body part whose muscles a hit can loosen.</summary>
public interface IRelaxable
{
    void Relax(RelaxInfo relaxInfo);
}
