namespace Segno.Game;

/// <summary>A note that an author pins to an object.</summary>
[ForLevels]
public sealed class SceneLabel : Component
{
    [Authored] public string LabelText = "";
    [Authored] public bool useChildIndexAsLabel;
}
