/// <summary>The value is also the factor on the move input.</summary>
public enum MovingSpeed { Walk = 1, Run = 2 }

public enum NavigationType { Directly, Navmesh }

public enum MovingType { Directly, Strafe }

public enum HandlingType { Empty, Fists, Pistol, Rifle, TwoHandedStick }

/// <summary>Each has an animator state of its name followed by "Kick".</summary>
public enum KickType { MidBack, MidLeft, MidRight, MidFront, MidRound, MidSide, HighRound, HighRight, LowRound }

public enum PunchType { Jab, Hook, Elbow, Uppercut }

/// <summary>Each has an animator state of its name.</summary>
public enum HitType { RightFast, LowToHighFast, LeftToRightFast, TwoHandUpToLow, Cross, LeftToRightRoundFast, RightToLeft }

/// <summary>Each has an animator state of its name.</summary>
public enum RecoilType { Weak, Powerful, Grenade }
