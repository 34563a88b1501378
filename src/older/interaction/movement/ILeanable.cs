/// <summary>The side to lean to.</summary>
public enum LeadSide { Left, Right }

/// <summary>Something that can lean. No class offers it.</summary>
public interface ILeanable
{
    void Lean(LeadSide side);
}
