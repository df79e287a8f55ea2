/*
 * Handle turns SDL's events into calls on Input, with positions changed from window to layout
 * units first. Follow goes the other way after each frame: it reads from Input what the game shows
 * and sets text entry and the cursor accordingly. The two share the flag "moved", which spares the
 * search for a button under the pointer while the pointer rests.
 */
namespace Tovel.Desktop;

/// <summary>Brings mouse, touch and keys to the engine. SDL reports the first finger as a mouse.</summary>
sealed unsafe class Hands(Window window)
{
    readonly SDL_Cursor* pointing = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
    bool moved, overButton;

    public void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.MovePointer(window.ToLayout(e.motion.x, e.motion.y));
                moved = true;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.PressPointer(window.ToLayout(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_X1:
                Input.PressKey(new(Key.Escape));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.ReleasePointer(window.ToLayout(e.button.x, e.button.y));
                // A lifted finger points at nothing, so the pointer goes as well, after the
                // release has had its effect.
                if (e.button.which == SDL_TOUCH_MOUSEID) Input.CancelPointer();
                moved = true;
                break;
            // While the button is held the pointer is kept, so that a drag may leave the window
            // and come back.
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE when !Input.Down: Input.CancelPointer(); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Input.Wheel(e.wheel.y); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Input.Type(e.text.GetText() ?? ""); break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN: Press(e.key); break;
        }
    }

    /// <summary>After each frame: text entry and the pointer's shape follow what the game shows.</summary>
    public void Follow()
    {
        // Compared first, so that SDL's text entry is started or stopped only when the wish
        // changes.
        if (window.TakesText != Input.WantsText) window.TakesText = Input.WantsText;
        if (!moved) return;
        moved = false;
        // No hit, no button above it or one that isn't interactive all count as false. If the
        // answer is the one the cursor already shows, SDL is left alone.
        if (overButton == (Input.HitTest(Input.Position)?.Above<Button>() is { Interactive: true })) return;
        overButton = !overButton;
        SDL_SetCursor(overButton ? pointing : SDL_GetDefaultCursor());
    }

    void Press(in SDL_KeyboardEvent e)
    {
        // The Windows or Command key counts as Ctrl.
        bool control = (e.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        // Left Alt silences every key, F11 included. Right Alt doesn't, since many layouts need it
        // to type characters.
        if (KeyOf(e.key) is not { } key || (e.mod & SDL_Keymod.SDL_KMOD_LALT) != 0) return;
        if (key == Key.F11)
        {
            // Repeats are swallowed, or holding the key would flip the window back and forth.
            if (!e.repeat) window.FullScreen = !window.FullScreen;
            return;
        }

        // A text field gets its letters as text, composed by the system.
        if (key is Key.Character or Key.Space && Input.WantsText && !control) return;
        // SDL gives the A key as 'a', with or without Shift, and the game gets 'A'; Shift travels
        // separately. The cast loses nothing, since KeyOf calls nothing above char.MaxValue a
        // character.
        char letter = key == Key.Character ? char.ToUpperInvariant((char)e.key) : '\0';
        Input.PressKey(new(key, letter, (e.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, control, e.repeat));
    }

    /// <summary>
    /// Named keys come first, because Delete, at 127, would otherwise pass as a character. SDL's
    /// codes for keys without a character, such as F1, lie far above char.MaxValue and give null,
    /// which Press ignores.
    /// </summary>
    static Key? KeyOf(SDL_Keycode code) => code switch
    {
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_F6 => Key.F6,
        SDL_Keycode.SDLK_F9 => Key.F9,
        SDL_Keycode.SDLK_F11 => Key.F11,
        _ => (uint)code is > ' ' and <= char.MaxValue ? Key.Character : null,
    };
}
