namespace Segno.Engine;

/// <summary>Curves for members of objects below the animator, and calls at given times.</summary>
[Authored]
public sealed class AnimationClip
{
    public string Name { get; set; } = "";
    public float Length { get; set; }
    public bool IsLooping { get; set; }
    public List<Track> Tracks { get; } = [];
    public List<Event> Events { get; } = [];

    /// <summary>One number of one object: "LocalPosition.X", "LocalEulerAngles.Y", "LocalScale.Z",
    /// "IsActive", "Alpha" or a material property such as "_Color.R".</summary>
    [Authored]
    public sealed record Track(string Path, string Member, Curve Curve);

    /// <summary>Calls a scene-callable method of a component on the animator's object.</summary>
    [Authored]
    public sealed record Event(float Time, string Method, object? Argument = null);
}
