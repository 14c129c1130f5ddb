namespace Segno.Game;

/// <summary>How energy is refilled: one cube at a time, or all cubes together after the last one was spent.</summary>
public enum EnergyRechargeMethod { ByOne = 0, ByAll = 1 }
