namespace Tovel.Game;
