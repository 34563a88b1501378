public enum CrosshairType { Dot, Round, Arrow, ArrowStack, Cross }

/// <summary>How a gun is aimed.</summary>
public sealed class AimableParameters
{
    public CrosshairType CrosshairType { get; set; }
}
