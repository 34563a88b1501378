/// <summary>A character that can kick.</summary>
public interface IKicker
{
    bool KickBlocked { get; set; }

    bool KickDisabled { get; set; }

    void Kick();
}
