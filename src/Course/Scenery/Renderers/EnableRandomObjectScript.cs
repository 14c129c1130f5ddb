namespace Segno.Game;

/// <summary>Shows one of its children at a time, chosen at random.</summary>
[ForLevels]
public sealed class EnableRandomObjectScript : Component
{
    private SceneObject[] childObjects = [];

    /// <summary>Index of the visible child; -1 for none.</summary>
    public int currentIndex { get; private set; } = -1;

    [SceneCallable]
    public void EnableRandomObject()
    {
        if (childObjects.Length == 0) return;
        if (currentIndex >= 0) childObjects[currentIndex].IsActive = false;
        currentIndex = currentIndex < 0
            ? Chance.Range(0, childObjects.Length)
            : (currentIndex + Chance.Range(1, Math.Max(childObjects.Length, 2))) % childObjects.Length;
        childObjects[currentIndex].IsActive = true;
    }

    protected override void Awake()
    {
        childObjects = [.. SceneObject.Children];
        foreach (var child in childObjects) child.IsActive = false;
    }
}
