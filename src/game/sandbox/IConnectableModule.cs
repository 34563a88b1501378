namespace CodeBase.Gameplay.Crafts;

public enum ConnectionAnchor { Auto, Zero, Self }

/// <summary>A working part of a craft, which has its own say in how it is welded on.</summary>
public interface IConnectableModule
{
    /// <summary>Replaces the settings of the weld that holds the module.</summary>
    ConfigurableJointParameters ConnectParameters { get; }

    ConnectionAnchor ConnectionAnchor { get; }

    /// <summary>The module's axis that points away from the surface it is put on.</summary>
    Axis AlighAxis { get; }

    /// <summary>Whether welding leaves its mass alone.</summary>
    bool FixedWeight { get; }
}
