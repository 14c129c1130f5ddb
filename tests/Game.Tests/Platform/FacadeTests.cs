/*
 * Checks the static `PluginManager` by reflection in three situations: in front of a recording
 * platform, after its scene object is destroyed, and in front of the real platform while that
 * raises its events. The first two tests walk through the same `Questions` and fill their
 * parameters with `Samples`. `Recorder` writes down each call with `Text`, the same method that
 * builds the expected line, so the two can be compared as plain strings. The third test goes the
 * other way: it adds a compiled listener to each signal of `PluginManager` and then raises the
 * platform event that belongs to it.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Segno.Game.Tests;

/// <summary>Tests that `PluginManager` passes all calls to the platform, and all events of the platform to the game.</summary>
public class FacadeTests : GameTest
{
    // These methods do not call the platform, or change the arguments before.
    private static readonly string[] Others =
    [
        "GetParameter", "GetRemoteParameter", "GetLocalParameter", "GetLocalParameterKey", "TriggerBackFromBackground", "isAmazonBuild", "WhenReady",
        "ShowCachedAdWithVariant", "GetDeviceInfo", "ShowDeviceInfo", "ShowDeviceFullInfo", "IsGoodDevice", "MakeRect", "SetResolution",
    ];

    // `PluginManager` does not pass on `UpdatePopupFinnishedEvent`. The platform receives the listeners of `LaunchAfterFBNotificationEvent` only
    // once, when it connects.
    private static readonly string[] OtherEvents = ["UpdatePopupFinnishedEvent", "LaunchAfterFBNotificationEvent"];

    /// <summary>
    /// Takes the public static methods that `PluginManager` declares itself. `IsSpecialName` drops
    /// the accessors of properties and events. A method added later is tested without further work,
    /// but if it changes its arguments or answers by itself, its name has to go into `Others`.
    /// </summary>
    private static IEnumerable<MethodInfo> Questions =>
        typeof(PluginManager).GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
            .Where(method => !method.IsSpecialName && !Others.Contains(method.Name));

    [Fact]
    public void EachQuestionReachesThePlatform()
    {
        // The proxy implements the interface and also derives from `Recorder`, so the same object
        // can serve as the platform and be asked for `Last`.
        var platform = DispatchProxy.Create<IPlatformPluginManager, Recorder>();
        PluginManager.Instance!.platformManager = platform;
        foreach (var question in Questions)
        {
            var arguments = Samples(question);
            question.Invoke(null, arguments);
            var expected = $"{question.Name} {Text(arguments)}";
            // The version with three arguments gets A0, 1 and 2, and the platform receives an
            // additional False in second place.
            if (question.Name == "ShowVideoForCoin" && arguments.Length == 3) expected = "ShowVideoForCoin A0 False 1 2";
            Assert.Equal(expected, ((Recorder)(object)platform).Last);
        }

        // The samples in the loop, such as A0, are already in capitals, so they cannot show that
        // `ShowAdWithVariant` changes "low" to "LOW" while `CacheAdWithVariant` leaves it as it
        // is.
        PluginManager.ShowAdWithVariant("low");
        Assert.Equal("ShowAdWithVariant LOW False", ((Recorder)(object)platform).Last);
        PluginManager.CacheAdWithVariant("low");
        Assert.Equal("CacheAdWithVariant low", ((Recorder)(object)platform).Last);
    }

    /// <summary>
    /// The game may still ask when the manager is gone. Each method must then return a harmless
    /// answer instead of throwing.
    /// </summary>
    [Fact]
    public void OnceItIsGoneThereIsNothingBehindIt()
    {
        Assert.NotNull(PluginManager.Instance);
        PluginManager.Instance.SceneObject.Root.Destroy();
        Host.Step();
        foreach (var question in Questions)
        {
            // The two named methods have answers of their own, so they come before the rules for
            // types. Strings need a rule because they must be empty rather than null, and
            // `Activator` cannot create one without arguments. A void method gives null when it is
            // called by reflection.
            object? expected = question.Name switch
            {
                "GetGameState" => PMGameState.main_menu,
                "DoIHaveNewestVersion" => true,
                _ when question.ReturnType == typeof(string) => "",
                _ when question.ReturnType == typeof(void) => null,
                _ => Activator.CreateInstance(question.ReturnType),
            };
            Assert.Equal(expected, question.Invoke(null, Samples(question)));
        }

        // `Questions` contains neither properties nor `GetParameter`, so these are asked one by
        // one.
        Assert.Equal((false, "", true), (PluginManager.IsPluginManagerReady, PluginManager.GetParameter("debug"), PluginManager.DisplayGameCenterIcon));
        // None of the calls above may have brought a new manager into being.
        Assert.Null(PluginManager.Instance);
        Assert.Null(World.Find<PluginManager>());
    }

    [Fact]
    public void EachEventIsHeardInFrontOfIt()
    {
        var heard = new List<string>();
        var platform = PluginManager.Instance!.platformManager!;
        // Going through the interface means that an event added there fails this test until
        // `PluginManager` has a signal with the same name, or the name is listed in `OtherEvents`.
        foreach (var source in typeof(IPlatformPluginManager).GetEvents().Where(source => !OtherEvents.Contains(source.Name)))
        {
            var name = source.Name == "LoggedOutGCEvent" ? "LoggedOutGC" : source.Name;
            var signal = typeof(PluginManager).GetField(name, BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static)!.GetValue(null)!;
            // The signals take listeners of different delegate types, so `Add` is looked up on
            // each one and its parameter tells which type to build.
            var add = signal.GetType().GetMethod("Add")!;
            add.Invoke(signal, [ListenerOf(add.GetParameters()[0].ParameterType, () => heard.Add(name))]);
            // C# keeps the listeners of a simple event in a private field with the event's name.
            // Reading that field allows the test to raise the event from outside. It is null if
            // nobody listens, and the test then fails.
            var raise = (Delegate)typeof(PlatformPluginManager).GetField(source.Name, BindingFlags.NonPublic | BindingFlags.Instance)!.GetValue(platform)!;
            raise.DynamicInvoke([.. ParametersOf(source.EventHandlerType!).Select(type => type.IsValueType ? Activator.CreateInstance(type) : null)]);
            // Listeners from earlier rounds stay in place, so an event that also reaches one of
            // their signals appears here as an additional name.
            Assert.Equal([name], heard);
            heard.Clear();
        }
    }

    private static IEnumerable<Type> ParametersOf(Type type) => type.GetMethod("Invoke")!.GetParameters().Select(parameter => parameter.ParameterType);

    /// <summary>
    /// Builds a listener of the given type that ignores its arguments and runs `call`. The body
    /// returns nothing, so the delegate type must not return a value either.
    /// </summary>
    private static Delegate ListenerOf(Type type, Action call) =>
        Expression.Lambda(type, Expression.Invoke(Expression.Constant(call)), ParametersOf(type).Select(Expression.Parameter)).Compile();

    // Returns a different value for each argument, so that swapped arguments are noticed.
    private static object?[] Samples(MethodInfo method) => [.. method.GetParameters().Select((parameter, i) => parameter.ParameterType switch
    {
        var type when type == typeof(string) => $"A{i}",
        var type when type == typeof(string[]) => new[] { $"B{i}", $"C{i}" },
        var type when type == typeof(int) => i,
        var type when type == typeof(long) => (long)i,
        var type when type == typeof(float) => (float)i,
        var type when type == typeof(bool) => i % 2 == 1,
        var type when type == typeof(Vector2) => new Vector2(i, i + 10),
        var type when type == typeof(byte[]) => new byte[] { (byte)i },
        var type when type.IsValueType => Activator.CreateInstance(type),
        _ => (object?)null,
    })];

    /// <summary>
    /// Arrays and points are spread into single words. For example, "A0", the array B1 and C1, and
    /// the point (2, 12) become "A0 B1 C1 2 12". A null argument becomes an empty word, so its
    /// place still counts.
    /// </summary>
    private static string Text(object?[] arguments) => string.Join(" ", arguments.SelectMany(argument => argument switch
    {
        string[] texts => texts,
        byte[] bytes => bytes.Select(value => $"{value}"),
        Vector2 point => [$"{point.X}", $"{point.Y}"],
        _ => [$"{argument}"],
    }));

    /// <summary>A platform that records only its last call.</summary>
    public class Recorder : DispatchProxy
    {
        public string Last { get; private set; } = "";

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            Last = $"{method!.Name} {Text(arguments!)}";
            // Reflection calls void a value type too, but `Activator` refuses to create one, so it
            // is excluded.
            return method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
        }
    }
}
