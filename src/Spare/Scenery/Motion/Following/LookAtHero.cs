namespace Segno.Game;

/// <summary>Another name of <see cref="LookAtPlayer"/>. Level files can use both.</summary>
public sealed class LookAtHero : Onlooker;
