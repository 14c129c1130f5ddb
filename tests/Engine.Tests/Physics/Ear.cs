namespace Segno.Engine.Tests;

/// <summary>Records when its object touches other objects or enters volumes. "+" marks a beginning and "-" an end.</summary>
public class Ear : Component, IContactListener, IVolumeListener
{
    public List<string> Heard { get; } = [];
    public List<Contact> Contacts { get; } = [];

    public Action<string>? Does { get; set; }

    public void ContactBegan(Contact contact)
    {
        Contacts.Add(contact);
        Hear("+" + contact.Other.SceneObject.Name);
    }

    public void ContactEnded(Collider other) => Hear("-" + other.SceneObject.Name);

    public void VolumeEntered(Collider other) => Hear("+" + other.SceneObject.Name);

    public void VolumeLeft(Collider other) => Hear("-" + other.SceneObject.Name);

    /// <summary>Returns everything recorded since the last call.</summary>
    public string Take()
    {
        var text = string.Join(" ", Heard);
        Heard.Clear();
        return text;
    }

    private void Hear(string what)
    {
        Heard.Add(what);
        Does?.Invoke(what);
    }
}
