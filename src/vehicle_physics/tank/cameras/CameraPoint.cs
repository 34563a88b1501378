namespace Pelloran.Ironrut;

/// <summary>One of the places from which a tank can be watched, and how the view behaves there.</summary>
public sealed class CameraPoint
{
    public const int Fixed = 0;
    public const int ThirdPerson = 1;
    public const int FirstPerson = 2;

    public Transform Camera_Point = null!;
    public float FOV = 30f;
    public float Clipping_Planes_Near = 0.3f;
    public int Rotation_Type = ThirdPerson;
    public bool Enable_Zooming = true;
    public bool Enable_Auto_Look = true;
    public bool Enable_PopUp = true;
    public bool Enable_Avoid_Obstacle = true;
}
