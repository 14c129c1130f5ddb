namespace Segno.Game;

/// <summary>An event of the platform. Listeners can be added at any time, even before the platform exists.</summary>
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
