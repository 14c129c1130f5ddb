namespace Segno.Engine;

/// <summary>An animation clip: curves for properties of the animator's object and its children, and methods to call at given times.</summary>
[Authored]
public sealed class AnimationClip
{
    public string Name { get; set; } = "";
    public float Length { get; set; }
    public bool IsLooping { get; set; }
    public List<Track> Tracks { get; } = [];
    public List<Event> Events { get; } = [];

    /// <summary>
    /// The curve of one value of an object. `Member` names the value, for example "LocalPosition.X", "LocalEulerAngles.Y", "LocalScale.Z", "IsActive",
    /// "Alpha" or a material property such as "_Color.R".
    /// </summary>
    [Authored]
    public sealed record Track(string Path, string Member, Curve Curve);

    /// <summary>Calls a scene-callable method on a component of the animator's object when the clip reaches `Time` (in seconds).</summary>
    [Authored]
    public sealed record Event(float Time, string Method, object? Argument = null);
}
