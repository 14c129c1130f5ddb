namespace Segno.Game;

/// <summary>Puts a fresh empty object between its own and the one above, so that both can be moved.</summary>
[ForLevels]
public sealed class ParentToEmpty : Component
{
    [SceneCallable] public void ParentObjToEmpty() => SceneObject.SetParent(new SceneObject("Empty", SceneObject.Parent));
}
