/// <summary>Something that shows a crosshair while it is aimed.</summary>
public interface IAimable
{
    AimableParameters AimableParameters { get; }
}
