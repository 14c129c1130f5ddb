namespace Segno.Game;

/// <summary>Named colours for the roles of the menu.</summary>
public sealed class MenuColorSet;
