/// <summary>The categories of the older catalogue.</summary>
public enum EntityType
{
    Character,
    Prop,
    Firearm,
    MeleeWeapon,
    BuildingBlock,
    Decor,
    Car,
    Tool,
    Helicopter,
    Skin,
    Mechanism,
    Creatures = 12,
    Syringe,
    Plane,
    Trap,
    Craft,
}
