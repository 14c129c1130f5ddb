namespace Segno.Game;

/// <summary>Rotates each of its children about a random axis, from <see cref="Play"/> until <see cref="Stop"/>.</summary>
[ForLevels]
public sealed class RotatingCubes : Component
{
    private Vector3[] rotateVectors = [];
    private bool isPlaying;

    /// <summary>Maximum rotation about each axis in a frame, in degrees.</summary>
    [Authored] public float RotationSpeed = 1;

    [SceneCallable] public void Play() => isPlaying = true;

    [SceneCallable] public void Stop() => isPlaying = false;

    protected override void Awake() =>
        rotateVectors = [.. SceneObject.Children.Select(_ => new Vector3(Chance.Range(-1f, 1), Chance.Range(-1f, 1), Chance.Range(-1f, 1)) * RotationSpeed)];

    protected override void Update()
    {
        if (!isPlaying) return;
        var children = SceneObject.Children;
        for (var i = 0; i < Math.Min(children.Count, rotateVectors.Length); i++) children[i].Transform.Rotate(rotateVectors[i]);
    }
}
