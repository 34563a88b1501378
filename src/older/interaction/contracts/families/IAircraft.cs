/// <summary>The capability of an aeroplane: lifting is its throttle.</summary>
public interface IAircraft : IVehicle, ILifteable;
