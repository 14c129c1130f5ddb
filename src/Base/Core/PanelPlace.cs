namespace Segno.Game;

/// <summary>Where the panel of a state is created, and from which template.</summary>
/// <param name="SiblingIndex">The panel's position among its siblings; -1 for the last one.</param>
public readonly record struct PanelPlace(string Path, SceneObject Parent, int SiblingIndex);
