// How the head of the line tells of the ground: with the contact, with the ground that was left, with whether it rises.
global using OnBackgroundCollision = Segno.Engine.Signal<Segno.Engine.SceneObject?>;
global using OnBackgroundCollisionEnter = Segno.Engine.Signal<Segno.Engine.Contact?>;
global using OnBackgroundState = Segno.Engine.Signal<bool>;
