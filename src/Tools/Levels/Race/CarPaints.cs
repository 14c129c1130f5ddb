using Segno.Engine;

namespace Segno.Tools;

/// <summary>The colours of a racing car. `Edge` surrounds the car, so that the car is visible on any page.</summary>
internal readonly record struct CarPaints(Material Body, Material Edge, Material Lamp);
