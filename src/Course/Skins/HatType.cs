namespace Segno.Game;

/// <summary>The hats of the line. The resource path of each hat contains its name.</summary>
public enum HatType
{
    None = 0,
    SantaHat = 1,
    BambooDragonfly = 2,
    CylinderHat = 3,
    Sombrero = 4,
    Wizardhat = 5,
}
