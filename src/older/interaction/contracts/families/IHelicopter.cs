/// <summary>The capability of a helicopter.</summary>
public interface IHelicopter : IVehicle, ILifteable;
