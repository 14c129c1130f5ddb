/*
 * Holds what a gem on the course is authored with, its mesh, material, sound name and a hand-set
 * time, beside a song time that other code can set; Hero.CheckpointReached takes such a gem as its
 * argument.
 */
namespace Segno.Game;

/// <summary>A diamond on the course.</summary>
public sealed class Diamont : Component
{
    [Authored] public Mesh DiamontMesh = null!;
    [Authored] public Material CheckPointMat = null!;
    /// <summary>
    /// Stays 0, the default of a float, unless the scene gives a value.
    /// </summary>
    [Authored] public float ManuallySetDimondTime;
    [Authored] public string GemCollectSound = "";

    public bool IsCollected => throw new NotImplementedException();

    /// <summary>Song time at which the line passes.</summary>
    public float DiamontTime { get; set; }

    public void Init() => throw new NotImplementedException();
    public void Restart() => throw new NotImplementedException();
    public void RefreshParticles() => throw new NotImplementedException();
    public void HandleCollision(SceneObject other) => throw new NotImplementedException();
}
