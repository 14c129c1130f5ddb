namespace Segno.Game;

/// <summary>Joins the crowns on the course to their level.</summary>
public sealed class StarsController : Component;
