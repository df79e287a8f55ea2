namespace Tovel.Engine;

/// <summary>The keys that the game tells apart; every letter, digit and sign is a character.</summary>
public enum Key { Character, Backspace, Delete, Enter, Tab, Escape, Space, Left, Right, Up, Down, Home, End, F6, F9, F11 }

/// <summary>A key of a real keyboard. Letters come in upper case.</summary>
public readonly record struct KeyPress(Key Key, char Character = '\0', bool Shift = false, bool Control = false, bool Repeat = false);
