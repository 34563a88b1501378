namespace Tarnwick.Toolkit.Puppets;

public enum BalanceState
{
    Balanced,

    /// <summary>Falling or lying.</summary>
    Unpinned,

    GettingUp,
}
