// Events of the line's head. `OnBackgroundCollision`: ground left, with the ground. `OnBackgroundCollisionEnter`: ground touched, with the contact.
// `OnBackgroundState`: in the air, true while rising.
global using OnBackgroundCollision = Segno.Engine.Signal<Segno.Engine.SceneObject?>;
global using OnBackgroundCollisionEnter = Segno.Engine.Signal<Segno.Engine.Contact?>;
global using OnBackgroundState = Segno.Engine.Signal<bool>;
