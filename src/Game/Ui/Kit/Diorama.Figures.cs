namespace Segno.Game;

internal static partial class Diorama
{
    /// <summary>Adds an upright crown, turned towards the viewer. `place` is the middle of the crown, and `size` is its approximate width in units.</summary>
    public static SceneObject AddCrown(this SceneObject model, Vector3 place, float size)
    {
        const string Outline = "Plate -0.42,-0.3 0.42,-0.3 0.52,0.28 0.24,0.02 0,0.42 -0.24,0.02 -0.52,0.28";
        var crown = model.Part("Crown", place, new(0, -Turn, 0));
        crown.Transform.LocalScale = new(size);
        crown.Add(Outline, "#FFC94F", default, new(1, 0.2f, 1), new(-90, 0, 0));
        crown.Add("Cube", "#F2A030", new(0, -0.26f, 0), new(0.9f, 0.14f, 0.28f));
        foreach (var (x, y) in new[] { (-0.52f, 0.32f), (0, 0.46f), (0.52f, 0.32f) }) crown.Add("Sphere 10", "#FFE39A", new(x, y, 0), new(0.18f));
        return crown;
    }

    /// <summary>Adds a drop of water, `size` units wide. `place` is the lowest point of the drop.</summary>
    public static SceneObject AddDrop(this SceneObject model, Vector3 place, float size) =>
        model.Add("Turned 0,0 0.22,0.05 0.4,0.18 0.5,0.4 0.49,0.58 0.4,0.82 0.25,1.12 0.12,1.4 0,1.7", "#5CC8FF", place, new(size));

    /// <summary>Makes a part float up and down. `height` is the largest distance from its position.</summary>
    public static SceneObject Float(this SceneObject part, float height, float seconds, float delay = 0)
    {
        part.Add<Hovering>(motion => (motion.Height, motion.Seconds, motion.Delay) = (height, seconds, delay));
        return part;
    }

    private sealed class Hovering : Component
    {
        public float Height;
        public float Seconds;
        public float Delay;
        private Vector3 rest;
        private float time;

        protected override void Awake() => rest = Transform.LocalPosition;

        protected override void Update()
        {
            time += Clock.RealFrameTime;
            Transform.LocalPosition = rest + new Vector3(0, Height * MathF.Sin((time / Seconds + Delay) * MathF.Tau), 0);
        }
    }
}
