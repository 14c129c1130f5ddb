namespace Segno.Game;

// Models of the devices and the cloud that keep progress. They are turned towards the viewer.
internal static partial class Diorama
{
    private const string Case = "#DCE6FA";
    private const string Screen = "#2A3570";

    /// <summary>Adds a computer with a line on its screen. `place` is the middle of its foot. The computer is 2.6 units wide.</summary>
    public static SceneObject AddComputer(this SceneObject model, Vector3 place)
    {
        var computer = model.Part("Computer", place, new(0, -Turn, 0));
        computer.AddBrick("#AAB8DC", default, new(1.3f, 0.1f, 0.8f));
        computer.AddBrick("#AAB8DC", default, new(0.3f, 0.6f, 0.2f));
        computer.AddBrick(Case, new(0, 0.5f, 0), new(2.6f, 1.8f, 0.2f));
        computer.AddBrick(Screen, new(0, 0.62f, -0.08f), new(2.36f, 1.56f, 0.1f));
        foreach (var (x, y, width, height) in new[] { (-0.52f, 0.95f, 0.8f, 0.2f), (-0.22f, 0.95f, 0.2f, 0.9f), (0.28f, 1.65f, 0.8f, 0.2f) })
            computer.AddBrick("#FFFFFF", new(x, y, -0.16f), new(width, height, 0.1f));
        return computer;
    }

    /// <summary>Adds a phone with a message that contains a code. `place` is the middle of its lower side. The phone is 1.4 units wide.</summary>
    public static SceneObject AddPhone(this SceneObject model, Vector3 place)
    {
        var phone = model.Part("Phone", place);
        phone.AddBrick(Case, default, new(1.4f, 2.7f, 0.2f));
        phone.AddBrick(Screen, new(0, 0.2f, -0.08f), new(1.2f, 2.3f, 0.1f));
        var message = phone.Part("Message", new(0.55f, 1.35f, -0.4f));
        message.AddBrick("#FFFFFF", default, new(2.1f, 0.8f, 0.14f));
        message.Add("Cube", "#FFFFFF", new(-0.7f, 0, 0), new(0.3f, 0.3f, 0.12f), new(0, 0, 45));
        for (var digit = 0; digit < 4; digit++) message.Add("Sphere", "#F2557A", new(0.45f * digit - 0.68f, 0.4f, -0.08f), new(0.24f));
        return phone;
    }

    /// <summary>Adds a cloud, which is 3 units wide. `place` is the middle of its lower side.</summary>
    public static SceneObject AddCloud(this SceneObject model, Vector3 place)
    {
        var cloud = model.Part("Cloud", place, new(0, -Turn, 0));
        foreach (var (x, y, width, height) in new[] { (0, 0.45f, 3, 0.9f), (-0.75f, 0.7f, 1.2f, 1.2f), (0.05f, 1, 1.7f, 1.7f), (0.85f, 0.72f, 1.1f, 1.1f) })
            cloud.Add("Sphere", "#F4F7FF", new(x, y, 0), new(width, height, 0.8f * height));
        return cloud;
    }
}
