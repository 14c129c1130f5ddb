/*
 * Serves GameCharacter as a reusable stretch of tail, taken from a pool when the line starts or
 * turns and handed back when the tail is cleared.
 */
namespace Segno.Game;

/// <summary>One straight piece of the line's tail.</summary>
public sealed class LineContainer : Component
{
    [Authored] public SceneObject Box = null!;
    [Authored] public SceneObject? Ending;
    [Authored] public Vector3 BoxLocalPosition;
    [Authored] public Vector3 BoxScaleHeadOffset;

    public GameCharacter.DIRECTION StartDirection => throw new NotImplementedException();
    public float Length => throw new NotImplementedException();

    /// <summary>
    /// GameCharacter resets the piece, moves it to the head and rotates it before this call, and
    /// calls StopLine on it before taking the next one.
    /// </summary>
    public void StartLine(Transform head, GameCharacter.DIRECTION direction) => throw new NotImplementedException();
    public void StopLine() => throw new NotImplementedException();
    public void UpdateLine() => throw new NotImplementedException();
    public void Reset() => throw new NotImplementedException();
    public void Pause() => throw new NotImplementedException();
    public void Resume() => throw new NotImplementedException();
    public void Rotate(Quaternion rotation) => throw new NotImplementedException();
}
