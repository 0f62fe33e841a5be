global using System.Collections;
global using System.Numerics;
global using Platform.Draw;
global using Platform.Motion;
global using Platform.Physics;
global using Platform.Scene;
global using Platform.UI;
global using Quorvik.Engine;
