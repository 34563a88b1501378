/// <summary>One of an object's own three directions: right, up or forward.</summary>
public enum Axis { X, Y, Z }
