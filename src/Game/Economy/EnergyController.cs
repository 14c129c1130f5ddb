namespace Segno.Game;

/// <summary>The energy that runs cost, and how it comes back.</summary>
public sealed class EnergyController : Component;
