/// <summary>The side to lean to.</summary>
public enum LeadSide { Left, Right }

/// <summary>Something that can lean.</summary>
public interface ILeanable
{
    void Lean(LeadSide side);
}
