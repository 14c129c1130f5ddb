namespace Segno.Game;

/// <summary>How energy comes back: a cube at a time, or all at once some time after the last is gone.</summary>
public enum EnergyRechargeMethod { ByOne = 0, ByAll = 1 }
