/// <summary>A character that can punch.</summary>
public interface IPuncher
{
    void Punch();
}
