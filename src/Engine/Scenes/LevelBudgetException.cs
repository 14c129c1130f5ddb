namespace Segno.Engine;

/// <summary>Thrown if a level costs more than <see cref="LevelBudget"/> allows.</summary>
public sealed class LevelBudgetException(string message) : Exception(message);
