namespace Segno.Game;

/// <summary>Inserts a new empty object between its object and the parent.</summary>
[ForLevels]
public sealed class ParentToEmpty : Component
{
    [SceneCallable] public void ParentObjToEmpty() => SceneObject.SetParent(new SceneObject("Empty", SceneObject.Parent));
}
