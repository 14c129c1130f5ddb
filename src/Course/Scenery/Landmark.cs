namespace Segno.Game;

/// <summary>Shows its object at full height from any distance. Other distant objects grow out of the ground as the camera approaches.</summary>
[ForLevels]
public sealed class Landmark : Component
{
    protected override void Awake() => SceneObject.GoesAlong = true;
}
