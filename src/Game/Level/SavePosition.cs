namespace Segno.Game;

/// <summary>A mark on the course from which a failed run can go on.</summary>
public class SavePosition : PlayerPosition;
