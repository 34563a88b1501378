namespace Pelloran.Ironrut;

/// <summary>Tells the moment at which something that can only be seen as held is pressed.</summary>
internal struct PressEdge
{
    private bool wasHeld;

    public bool Rises(bool isHeld)
    {
        bool rises = isHeld && !wasHeld;
        wasHeld = isHeld;
        return rises;
    }
}
