namespace Segno.Game;

/// <summary>An event of the platform that the game may listen to at any time, also before there is a platform.</summary>
public sealed class PMAction : Signal;

/// <inheritdoc cref="PMAction"/>
public sealed class PMActionInt : Signal<int>;

/// <inheritdoc cref="PMAction"/>
public sealed class PMActionString : Signal<string>;

/// <inheritdoc cref="PMAction"/>
public sealed class PMActionStrings : Signal<string[]>;

/// <inheritdoc cref="PMAction"/>
public sealed class PMAction<T> : Signal<T>;

/// <inheritdoc cref="PMAction"/>
public sealed class PMAction<T1, T2> : Signal<T1, T2>;
