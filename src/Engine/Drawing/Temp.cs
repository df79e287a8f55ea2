/*
 * Two components that only hold values: a fill, and coloured text.
 */
namespace Tovel.Engine;

public class Panel : Component { public Colour Fill { get; set; } }

public class Label : Component { public string Text { get; set; } = ""; public Colour Colour { get; set; } }
