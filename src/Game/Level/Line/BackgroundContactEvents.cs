// Events of the line's head: ground touched (with the contact), ground left (with the object), and in the air (true while rising).
global using OnBackgroundCollision = Segno.Engine.Signal<Segno.Engine.SceneObject?>;
global using OnBackgroundCollisionEnter = Segno.Engine.Signal<Segno.Engine.Contact?>;
global using OnBackgroundState = Segno.Engine.Signal<bool>;
