/// <summary>The game's physics layers, and the sets of them that several systems query.</summary>
public static class LayerUtility
{
    public const int LayerCount = Layers.Count;
    public const int IgnoreRaycast = Layers.NoRay;
    public const int RagdollLayer = Layers.Ragdoll;
    public const int PhysicalObjectLayer = Layers.PhysicalObject;
    public const int FloorLayer = Layers.Floor;
    public const int WallLayer = Layers.Wall;
    public const int CharacterLayer = Layers.Character;
    public const int PlayerLayer = Layers.Player;
    /// <summary>
    /// The tank layers are literal numbers here, not taken from Layers, so renumbering the layers
    /// means changing them by hand.
    /// </summary>
    public const int TankWheelLayer = 17;
    public const int TankReinforceLayer = 18;
    public const int TankBulletLayer = 19;
    public const int TankArmorColliderLayer = 20;
    public const int TankExtraColliderLayer = 21;

    public static readonly LayerMask PhysicalObjectLayerMask = LayerMask.Of(PhysicalObjectLayer);
    /// <summary>
    /// The next two masks are built from this one. Static fields are initialised in written order,
    /// so each mask must stay below the one it uses.
    /// </summary>
    public static readonly LayerMask TankAntiSlippingLayerMask = LayerMask.Of(PhysicalObjectLayer, FloorLayer, WallLayer);
    public static readonly LayerMask TankLayerMask = TankAntiSlippingLayerMask | LayerMask.Of(RagdollLayer);
    /// <summary>
    /// Adds characters, players and wheels to what a tank touches. The reinforcement, bullet, armor
    /// and extra collider layers are not listed.
    /// </summary>
    public static readonly LayerMask TankAimLayerMask = TankLayerMask | LayerMask.Of(CharacterLayer, PlayerLayer, TankWheelLayer);
}
